using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

// Wishes, stations and levels.
internal sealed partial class Player
{
    /// <summary>Clocks that he catches after a video.</summary>
    private const int Clocks = 15;

    /// <summary>Seconds for a song of the rhythm game, with the way there and back.</summary>
    private const float Song = 90;

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;
    private static RequestManager Wishes => ZTGameManager.RequestManager;

    /// <summary>The idol who is to evolve: the first one, whom the last audition brings most often.</summary>
    private static RiroData Favourite => Roster.MyIdols[0];

    private static IEnumerable<RiroInteractionController> Idle => Roster.UserIdolsGameObjects.Values
        .Select(static idol => idol.Get<RiroInteractionController>()).OfType<RiroInteractionController>()
        .Where(static idol => idol is { isJumping: false, RiroData: { isAtHome: true, isAtStation: false } }).ToList();

    private static bool NeedsTraining(RiroData idol) => !idol.IsFullyTrained && (idol == Favourite && idol.evolutionLevel == 1
        || idol.trainingLevel < idol.GetTrainingPointsRequired() && idol.duplicates >= idol.GetDupesRequired());

    private void CollectStays()
    {
        foreach (var stay in Scenes.FindAll<InteractionTimer>().Where(static timer => timer.ClaimBtn is { Active: true }).ToList())
        {
            stay.ClaimButtonPressed();
            Wait(3);
        }
    }

    /// <summary>A song is worth a point of training, and two with a video. He plays one when the favourite lacks nothing else.</summary>
    private void Sing()
    {
        if (Favourite.IsFullyTrained || Favourite.CanLevelUp() || Favourite.duplicates < Favourite.GetDupesRequired()) return;
        Wait(Song);
        Favourite.Training(Watch("AD_MinigameDouble", static () => { }) ? 2 : 1);
        Roster.SaveProgress();
    }

    private void Raise()
    {
        foreach (var idol in Roster.MyIdols.FindAll(static idol => idol.CanLevelUp() || idol.level == idol.GetMaxLevel() && RiroPopup.CanEvolve(idol)))
        {
            var details = Hud.CallModalPopupWithName<RiroPopup>("Riro_popup")!;
            details.SetData(idol, idol.Entry);
            details.Upgrade();
            Settle();
        }
    }

    /// <summary>Any seat stands for the bed or the bath that was wished for.</summary>
    private static void FulfilWishes()
    {
        foreach (var idol in Idle)
        {
            if (Wishes.currentRequest.Find(wish => wish.CharacterID == idol.RiroID && !wish.isCompleted) is not { } wish) continue;
            var isFulfilled = wish.Type switch
            {
                RequestTypes.Food => Eat(),
                RequestTypes.Sleep or RequestTypes.Rest or RequestTypes.Clean => idol.OptionsController!.MoveToFurniture(ActivityTag.RiroSit) is not null,
                RequestTypes.Training => idol.OptionsController!.GoToStation(StationType.Training),
                RequestTypes.Concert => false,
                _ => true,
            };
            if (isFulfilled) Wishes.ComplatedRequest(wish, true);
        }

        static bool Eat()
        {
            var food = Pantry.FirstOrDefault(static food => food.GetAmount() > 0);
            food?.ChangeAmount(-1);
            return food is not null;
        }
    }

    private void FillStations()
    {
        foreach (var idol in Idle.Where(static idol => Wishes.RiroRequestCount(idol.RiroID, getAll: false) == 0).OrderByDescending(static idol => idol.RiroData == Favourite))
            if (!NeedsTraining(idol.RiroData!) || !idol.OptionsController!.GoToStation(StationType.Training)) idol.OptionsController!.GoToStation(StationType.Work);

        // Videos are kept for stays that are worth one.
        foreach (var stay in Scenes.FindAll<InteractionTimer>().Where(stay => stay.IsOnTimer && stay.CurrentDuration > host.LocalNow.AddMinutes(1)).ToList())
        {
            if (!Press(stay.adKey, stay.OpenAdd))
                Watch("AD_Idols_SpeedUp", static () =>
                {
                    for (var i = 0; i < Clocks; i++) InteractionTimer.CutFromAny(ZTGameManager.AdTappersManager.AdAccelerateTime!.PercentageSecondsRewarded);
                });
        }
    }
}
