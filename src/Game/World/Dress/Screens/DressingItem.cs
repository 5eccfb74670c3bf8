using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A button that shows one thing to wear and puts it on somebody.</summary>
public class DressingItem : Component
{
    public DressDisplay? dressDisplay;

    /// <summary>How many copies nobody wears; absent on buttons that do not count.</summary>
    public Label? countDisplay;
    public DressCharacter? myCharacter;
    public DressData? myData;

    /// <summary>Part of what is listed now, not waiting for the next list.</summary>
    public bool isActive;

    /// <summary>Sound of the change; "" is silent.</summary>
    public string SFX_Push = "";
    public int currentCount;

    /// <summary>Both get a full id: of what came off for this, and of what was put on.</summary>
    public Action<int>? onRemoveDress, onApplyDress;

    /// <summary>Shows that the thing is worn, on buttons that have no frame to light up.</summary>
    internal SceneObject? check;

    public bool IsActive => isActive;
    public DressData? MyData => myData;

    /// <summary>There are only as many tops and bottoms as the player owns.</summary>
    public bool UseCount => countDisplay is not null && myData is not null && DressZones.IsCounted(myData.targetMask);

    public void SetSFX(string newSFX) => SFX_Push = newSFX;

    public void SetDressing(DressData data, DressCharacter character)
    {
        (myData, myCharacter, isActive) = (data, character, true);
        Object.Active = true;
        dressDisplay?.ApplyDressing(data);
        if (countDisplay is not null) CountTag(countDisplay).Active = UseCount;
        ShowWearer();
    }

    /// <summary>The button's press.</summary>
    public void ApplyDress()
    {
        if (myData is not { } data || myCharacter is not { } character) return;
        if (UseCount)
        {
            if (currentCount <= 0) return;
            var worn = character.DressPersonalization.Find(item => item.targetMask == data.targetMask);
            if (worn != data) RemoveCount();
            if (worn is not null && worn != data) onRemoveDress?.Invoke(worn.fullID);
        }
        character.AddDressPersonalization(data);
        if (SFX_Push.Length > 0) Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Push);
        onApplyDress?.Invoke(data.fullID);
    }

    /// <summary>The picture follows the finger, over everything.</summary>
    internal void Carry(PointerEvent e)
    {
        var picture = dressDisplay!.Object;
        picture.GetOrAdd<Canvas>().SortingLayer = "OverUI";
        picture.WorldPosition = new Vector3(ScreenPoints.ToWorld(picture, e.Position), 0);
    }

    internal void Drop(PointerEvent e)
    {
        var picture = dressDisplay!.Object;
        picture.Get<Canvas>()!.SortingLayer = null;
        picture.Position = default;
        if (myCharacter?.Object.GetInParents<DressingMirror>()?.Object is { } mirror && mirror.LocalRect.Contains(e.PositionIn(mirror))) ApplyDress();
    }

    public void AddCount() => SetCount(currentCount + 1);

    public void RemoveCount() => SetCount(currentCount - 1);

    public void SetCount(int newCount)
    {
        if (!UseCount) return;
        currentCount = newCount;
        Log.Info("Current count " + Numbers.Plain(newCount));
        UpdateVisualCount();
    }

    /// <summary>What has no free copy is not offered, be it because somebody wears it or this character does.</summary>
    public void UpdateVisualCount()
    {
        countDisplay!.Text = Numbers.Plain(currentCount);
        Object.Active = currentCount > 0;
    }

    public void DesactiveDisplay() => Object.Active = isActive = false;

    internal bool IsWorn => myData is not null && myCharacter?.IsWearing(myData) == true;

    /// <summary>Marks the button of what its character wears, and shows things as they would look on it.</summary>
    internal void ShowWearer()
    {
        if (myCharacter?.Get<CharacterFigure>() is { } figure) (dressDisplay as ClothesPreview)?.Suit(figure);
        if (check is not null) check.Active = IsWorn;
        else if (Get<Button>() is { } button) button.Look = IsWorn ? Looks.CellSelected : Looks.Cell;
    }

    private static SceneObject CountTag(Label label) => label.Object.Parent!;
}
