namespace Encore.Game;

/// <summary>What is saved of a picture besides its file. Its fields are the saved record, in this order.</summary>
public class SystemPictureData
{
    /// <summary>The picture's key, from which the name of its file is made.</summary>
    public string playerPrefKey = "";
    public string caption = "";

    /// <summary>When it was taken, as month/day/year hours:minutes:seconds.</summary>
    public string date = "";
    public int width;
    public int height;
}

/// <summary>All pictures, in the order in which they were taken.</summary>
public class SystemPicturesDataList
{
    public List<SystemPictureData> systemPicturesData = [];
}
