using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets all visitors begin anew with each start of the academy.</summary>
public class AdCharactersManager : Component
{
    public List<CharacterAdBaseData> characterAdData = VisitorTable.Current.visitors;

    /// <summary>For developers: visitors come, and go, five times as soon.</summary>
    public bool activeDebug;

    public bool ActiveDebug => activeDebug;

    protected override void OnCreate()
    {
        foreach (var visitor in characterAdData) visitor.ResetValues();
    }
}
