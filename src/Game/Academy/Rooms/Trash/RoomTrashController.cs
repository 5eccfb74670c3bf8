using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Spreads a room's trash and keeps count of it. Trash that the player leaves lies elsewhere at the next visit.</summary>
public class RoomTrashController : Component
{
    private const int FewestCoins = 1, MostCoins = 2;
    private const float SecondsBetweenLooks = 10;
    private const float EffectDepth = -5;

    private static readonly TimeSpan Pause = TimeSpan.FromHours(1);

    /// <summary>How much comes at once, both included.</summary>
    public int minTrash = 1, maxTrash = 3;
    public Template trashPrefab = Assets.Load<Template>("Rooms/Trash");
    public ParticleEmitter tapTrash = Effect(Effects.Smoke), trashDestroyed = Effect(Effects.Sparkles);

    /// <summary>Pieces that lie in the room now.</summary>
    public int trashSpawned;

    /// <summary>The cells of one piece.</summary>
    public CellBox trashBounds;
    public EditableRoom? room;

    private DateTime nextTrash;

    public EditableRoom? Room => room;

    /// <summary>What is still to be cleaned.</summary>
    internal List<RoomTrash> Pieces { get; } = [];

    protected override void OnCreate()
    {
        trashBounds = new CellBox(default, new Cell(1, 1, 1));
        foreach (var effect in (ReadOnlySpan<ParticleEmitter>)[tapTrash, trashDestroyed])
            Object.Children.Add(new SceneObject("Effect") { Components = { effect } });
    }

    protected override void OnEnable() => TimersManager.SetLoopableTimer(this, SecondsBetweenLooks, LookForTime);

    protected override void OnDisable() => TimersManager.ClearTimer(LookForTime);

    protected override void OnStart() => DecorationManager.Instance?.SwitchEditMode += SwitchEditMode;

    protected override void OnDestroy() => DecorationManager.Instance?.SwitchEditMode -= SwitchEditMode;

    /// <summary>Puts out what lay there at the last visit, or new trash when it is time for it.</summary>
    public void SpawnTrash(int savedAmount, EditableRoom _room)
    {
        room = _room;
        trashSpawned = savedAmount;
        nextTrash = room.LayoutConfig.TrashDate;
        CorrectDate();
        if (savedAmount <= 0 && TimeUtils.TimeHasPassed(nextTrash))
        {
            nextTrash = NTimeManager.CurrentTime + Pause;
            trashSpawned = Chance.Range(minTrash, maxTrash + 1);
            room.LayoutConfig.UpdateTrash(trashSpawned);
        }
        for (var i = 0; i < trashSpawned; i++)
        {
            if ((PlaceInSight() ?? room.GetRandomPositionForPlaceable(trashBounds, PlaceableType.Floor)) is not { } place)
            {
                trashSpawned = i;
                room.LayoutConfig.UpdateTrash(i);
                Log.Info($"<color=red>not enough space for all the trash, saved {i}</color>");
                return;
            }
            Pieces.Add(trashPrefab.Instantiate<RoomTrash>());
            Pieces[^1].Place(place, this);
            trashBounds = place;
            room.TakeArea(place, PlaceableType.Floor);
        }
    }

    /// <summary>
    /// The player may have put furniture beside the trash, or before it; the idols come back first. And trash that found no place may
    /// have one now: the saved date still says that it is due.
    /// </summary>
    private void SwitchEditMode(bool isOn)
    {
        if (isOn) return;
        if (room is not null) nextTrash = room.LayoutConfig.TrashDate;
        Delay(BringIntoSight, 0);
    }

    /// <summary>Moves the pieces that somebody or something has come to stand before, or so near that they seem to belong together.</summary>
    internal void BringIntoSight()
    {
        foreach (var piece in Pieces)
        {
            var cell = piece.bounds.Position;
            if (LiesWell(cell) || (room!.IsFloorInSight(cell) ? FindPlace(LiesWell) : PlaceInSight()) is not { } place) continue;
            room.ClearArea(piece.bounds, PlaceableType.Floor);
            piece.Place(place, this);
            room.TakeArea(place, PlaceableType.Floor);
        }
    }

    private CellBox? PlaceInSight() => FindPlace(LiesWell) ?? FindPlace(room!.IsFloorInSight);

    private bool LiesWell(Cell cell) => room!.IsFloorInSight(cell) && room.IsFloorFreeAround(cell);

    private CellBox? FindPlace(Predicate<Cell> isGood) => room!.GetRandomPositionForPlaceable(trashBounds, PlaceableType.Floor, place => isGood(place.Position));

    /// <summary>Takes a piece away for somebody who finds no other place to stand on.</summary>
    internal bool GiveWay()
    {
        if (Pieces is not [.., var piece]) return false;
        Pieces.Remove(piece);
        room!.ClearArea(piece.bounds, PlaceableType.Floor);
        room.LayoutConfig.UpdateTrash(--trashSpawned);
        piece.Object.Remove();
        return true;
    }

    /// <summary>A piece was cleaned away.</summary>
    public void OnTrashCleaned(Vector3 trashPos)
    {
        ZTGameManager.CurrencyController.AddTo(
            CurrencyController.CurrencyType.Coins, Chance.Range(FewestCoins, MostCoins + 1), trashPos.X, trashPos.Y, SortingLayers.WorldUI);
        Play(trashDestroyed, trashPos);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Jump");
        trashSpawned--;
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.CleanTrash, 1);
        room!.LayoutConfig.UpdateTrash(trashSpawned);
        if (trashSpawned > 0) return;
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.CleanRoom, 1);
        nextTrash = NTimeManager.CurrentTime + Pause;
        room.LayoutConfig.UpdateTrashDate(nextTrash);
    }

    /// <summary>New trash also comes while the game stays open, and to the rooms in which the lessons took place.</summary>
    private void LookForTime()
    {
        CorrectDate();
        if (trashSpawned <= 0 && TimeUtils.TimeHasPassed(nextTrash) && ZTTutorialController.Finished
            && ZTGameManager.Instance is { mainHudController.IsFree: true }) Get<EditableRoom>()!.SpawnTrash(0);
    }

    private void CorrectDate()
    {
        if (SavedDate.Correct(ref nextTrash, Pause)) room!.LayoutConfig.UpdateTrashDate(nextTrash);
    }

    public void SpawnTapParticles(Vector3 trashPos) => Play(tapTrash, trashPos + new Vector3(0, 0.5f, 0));

    private static void Play(ParticleEmitter effect, Vector3 position)
    {
        effect.Object.WorldPosition = position with { Z = EffectDepth };
        effect.Play();
    }

    private static ParticleEmitter Effect(ParticleStyle style) => new() { Style = style, SortingLayer = "WorldVFX", PlaysAtOnce = false };
}
