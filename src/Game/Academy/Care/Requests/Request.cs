namespace Encore.Game.ZiraReduvazo;

/// <summary>One care request, as it is saved. Records are compared by identity: never copy one.</summary>
public class Request
{
    public RequestTypes Type;
    public Type Itemtype;
    public Personality Personality;
    public string ItemID = "";
    public int CharacterID;
    public bool isCompleted;
}
