/*
 * Stands for one idol's cell and passes a tap on to the start popup as the choice. SetPopup has to
 * come before OnStart and Select, because the used icon and the choice both go through the popup;
 * without one the icon stays off.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>An idol on the start popup.</summary>
public class CharacterButton : Component
{
    public required CharacterData characterData;
    public MinigameStartPopup? popup;
    public required SceneObject selectedOutline;
    public required Image portrait;

    /// <summary>The idol has played before.</summary>
    public required SceneObject usedIcon;

    public CharacterData Data => characterData;

    public void SetPopup(MinigameStartPopup value) => popup = value;

    public void Select()
    {
        // The popup clears the outline of the idol chosen before, then this one lights its own.
        popup?.SelectCharacter(this);
        selectedOutline.Active = true;
    }

    public void Deselect() => selectedOutline.Active = false;

    protected override void OnCreate() => selectedOutline.Active = false;

    protected override void OnStart()
    {
        usedIcon.Active = popup?.manager.DataMinigame.HasPlayed(characterData.Id) == true;
        portrait.Picture = characterData.PortraitSprite;
    }
}
