using Encore.Engine;

namespace Encore.Game;

/// <summary>Somebody who speaks in the game's conversations.</summary>
public class ZevraCharacter : Character
{
    public bool isSaveManagerValue;
    public string characterNameText = "";
    public ActorDressData? dressData;
    public ActorDressDataCollection? dressDataCollection;

    /// <summary>Shown behind the dialog; null for a voice from nowhere.</summary>
    public FigureLook? Look { get; init; }

    /// <summary>How high the voice is that is heard while lines are typed; 1 is in the middle.</summary>
    public float VoicePitch { get; init; } = 1;

    /// <summary>The dialog shows <see cref="CharacterNameText"/> in place of the name.</summary>
    public bool IsSaveManagerValue { get => isSaveManagerValue; set => isSaveManagerValue = value; }

    public string CharacterNameText { get => characterNameText; set => characterNameText = value; }

    public ActorDressData? DressData => dressData;

    public ActorDressDataCollection? DressDataCollection => dressDataCollection;

    /// <summary>What goes over the look today, if anything.</summary>
    public ActorDressData? DressNow => dressDataCollection?.GetCurrentEvent(NTimeManager.CurrentTime) ?? dressData;
}
