using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Celebrates a card's evolution on the stage on which the academy celebrates an idol's. The shop waits beneath it, or comes after it.</summary>
public class BFD_Idle_Evolve : ModalWithClosePopup
{
    public const string PopupName = "BFD_IdleEvolve";

    private const int maxEvolve = 6;

    /// <summary>Runs once, when the reveal has closed.</summary>
    public Action? onEndBFD;

    public required BFDRiroEnvolve Show { get; init; }

    internal static SceneObject Declare()
    {
        var stage = RiseScreens.Evolution(maxEvolve).At(Place.Fill()).Part(out BFDRiroEnvolve show);
        // Out of the popups' canvas, and so in front of the counters.
        stage.Get<Canvas>()!.SortingLayer = SortingLayers.UI;
        return new SceneObject(PopupName)
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { new BFD_Idle_Evolve { Show = show, openSFX = "", closeSFX = "" } },
            Children = { stage },
        };
    }

    /// <summary>For a card that has just evolved. Copies from auditions may be enough for one more level, which it takes here.</summary>
    public void SetEvolve(RiroIdleData record)
    {
        record.LevelUp();
        ZTGameManager.IdolsManager.SaveProgress();
        Show.Show(record.Entry, "", Localization.GetFormat("HallShop_CardLevel", record.level), record.level + 1, maxEvolve);
        Show.SetEndAction(Leave);
    }

    public void SetEndAction(Action? action) => onEndBFD = action;

    public void SetCanSkip() => Show.SetCanSkip();

    public void GenerateStars() => Show.GenerateStars();

    /// <summary>Leaves, if the animation allows it by now.</summary>
    public void TryClose() => Show.Close();

    private void Leave()
    {
        var end = onEndBFD;
        onEndBFD = null;
        OnCloseButton();
        end?.Invoke();
    }
}
