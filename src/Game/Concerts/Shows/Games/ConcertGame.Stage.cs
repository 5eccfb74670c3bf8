using Encore.Engine;

namespace Encore.Game;

// Who stands on the stage and before it.
public abstract partial class ConcertGame
{
    private const float IdolScale = 4;

    /// <summary>They come whatever the fame, so that no crowd is thin; they only cheer, and the game does not count them.</summary>
    private const int Onlookers = 6;

    private static readonly string[] BackRowDances = ["Riro_DanceHands", "Riro_DanceBooty"];

    protected readonly List<StageIdol> idols = [];
    protected readonly List<FanInteractionController> fansInteractions = [];

    /// <summary>In the order of the line-up.</summary>
    public IReadOnlyList<StageIdol> Idols => idols;
    public IReadOnlyList<FanInteractionController> Fans => fansInteractions;

    private void PlaceIdols()
    {
        var roster = ZTGameManager.UserIdolsManager;
        var spots = concertPosition.IdolsParent.Children;
        for (var i = 0; i < Math.Min(spots.Count, Concerts.RiroOrders.Count); i++)
        {
            if (Concerts.RiroOrders[i] is not { } entry || roster.GetUserRiroDataByInventoryID(entry.id) is not { } data) continue;
            ConcertManager.LengthenNextStay(data);
            var idol = StageIdol.Put(data, spots[i]);
            idol.Object.Scale = new(IdolScale);
            idol.SetAnimation(i == 0 ? "Riro_Sing" : i <= 2 ? "Riro_Dance" : Chance.Pick(BackRowDances));
            JoinIn(idol.Object);
            idols.Add(idol);
            if (!IsTutorial) abilitiesManager.SetupAbilityDisplay(i, idol);
        }
        abilitiesManager.EndFill();
        roster.SaveProgress();
    }

    private void PlaceFans()
    {
        var count = Concerts.ConcertSetting.FansPerFame * (Concerts.CurrentFame + 1);
        foreach (var spot in concertPosition.Positions.Take(count + Onlookers))
        {
            ActivitiesLoader.GenerateFanCharacter(out var fan);
            fan.WorldPosition = spot + visualParent.WorldPosition;
            fan.Get<FanController>()!.SetCharacterOrientation(FanController.Towards(fan.WorldPosition, concertPosition.ConcertCenter.WorldPosition));
            JoinIn(fan);
            if (fansInteractions.Count < count) fansInteractions.Add(fan.Get<FanInteractionController>()!);
        }
    }

    /// <summary>Keeps time with the music, in front of those who stand further up.</summary>
    private void JoinIn(SceneObject person)
    {
        var figure = person.GetInChildren<CharacterFigure>()!;
        figure.SortingOrder = (int)(-person.WorldPosition.Y * 10);
        figure.Get<Animator>()!.Speed = tempo / FigureClip.Tempo;
    }
}
