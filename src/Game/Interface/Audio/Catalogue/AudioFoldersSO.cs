/*
 * Groups sounds under a folder name; AudioDatabase searches the list in order, so earlier entries
 * win.
 */
using Encore.Engine;

namespace Encore.Game;

public class AudioFoldersSO : DataAsset
{
    [Serialized] private int id;
    [Serialized] private string dataName = "";
    [Serialized] private List<AudioPropertiesSO> audios = [];

    public int ID => id;
    public string DataName => dataName;
    public List<AudioPropertiesSO> Audios => audios;
}
