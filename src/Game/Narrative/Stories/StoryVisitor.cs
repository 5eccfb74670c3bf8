using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One or more characters on the grounds, side by side, with a bubble over them until the player has talked to them.</summary>
public sealed class StoryVisitor : FigureActor, IPointerClick
{
    private const float Distance = 1.1f, SecondsToFade = 0.6f;

    private SceneObject? bubble;
    private bool hasMetPlayer;
    private Vector3 home;

    /// <summary>What the visitors do, by the name of a figure's clip.</summary>
    public string Habit { get; init; } = "Riro_Idle";

    /// <summary>A picture of the world that stands behind them, or "".</summary>
    public string Prop { get; init; } = "";

    public Vector2 PropPlace { get; init; }

    /// <summary>Somebody else may take the place.</summary>
    internal bool IsLeaving { get; private set; }

    internal bool ComesFirst => data is NCharacterActivityData visit && visit.HasAnyZevraCharacter(NActivityDatabase.Instance?.focusPriority ?? []);

    internal void MoveTo(Vector2 place) => Object.FadeTo(0, SecondsToFade).Then(() =>
    {
        StandAt(place);
        Object.FadeTo(1, SecondsToFade);
    });

    /// <summary>Who stands lower stands nearer.</summary>
    internal void StandAt(Vector2 place)
    {
        Object.Position = home = new Vector3(place, place.Y);
        Sort();
    }

    protected override void OnCreate()
    {
        var characters = (data as NCharacterActivityData)?.characters ?? [];
        StandAt(Scenes.Find<VisitorSpots>()?.Take(this) ?? Vector2.Zero);
        if (Prop.Length > 0) AddPicture("Prop", "art/world/" + Prop, PropPlace);
        for (var i = 0; i < characters.Count; i++) AddFigure(characters[i], (i - (characters.Count - 1) / 2f) * Distance);
        // Who is alone can be staged by conversations.
        if (characters.Count == 1) WearDressOf(characters[0]);
        Get<BoxCollider>()?.Size = new Vector2(Distance * characters.Count, 2);
        bubble = AddPicture("Bubble", "art/ui/icons/chat", new Vector2(0, 2.15f));
        bubble.Scale = new(0.55f);
        bubble.Components.Add(new Canvas { Space = CanvasSpace.World });
        bubble.Components.Add(new Animator { Controller = Bobbing() });
        Object.FadeTo(1, SecondsToFade);
        base.OnCreate();
    }

    public override void Depart()
    {
        IsLeaving = true;
        foreach (var collider in Object.GetAllInChildren<Collider>()) collider.Enabled = false;
        Object.FadeTo(0, SecondsToFade).Then(Object.Remove);
    }

    protected override void OnEnable()
    {
        DecorationManager.Instance?.SwitchEditMode += StepBack;
        foreach (var item in data!.exclusions.excludedItems) item.itemData?.AmountChanged += LeaveIfHired;
    }

    protected override void OnDisable()
    {
        DecorationManager.Instance?.SwitchEditMode -= StepBack;
        foreach (var item in data!.exclusions.excludedItems) item.itemData?.AmountChanged -= LeaveIfHired;
    }

    /// <summary>What was arranged within the hour brings visitors back, whatever has happened to them since.</summary>
    protected override void OnStart() => LeaveIfHired(0);

    public void OnPointerClick(PointerEvent e)
    {
        hasMetPlayer = true;
        // Whoever talks has the stage around his own place.
        NGameManager.StageController?.Object.WorldPosition = home;
        bubble!.Active = false;
    }

    /// <summary>An idol that has joined the academy does not visit it as well.</summary>
    private void LeaveIfHired(int amount)
    {
        if (!data!.exclusions.IsUnlockedBasedOnItems()) NSceneManager.CurrentScene?.UnloadActivities([this]);
    }

    /// <summary>Nobody talks to a player who is decorating.</summary>
    private void StepBack(bool isDecorating)
    {
        foreach (var collider in Object.GetAllInChildren<Collider>(includeInactive: true)) collider.Enabled = !isDecorating;
        bubble!.Active = !isDecorating && !hasMetPlayer;
    }

    /// <summary>A tap on it is a tap on its owner.</summary>
    private SceneObject AddPicture(string name, string file, Vector2 place)
    {
        var picture = new SpriteRenderer { Picture = Pictures.Load(file) };
        var area = picture.Bounds;
        var added = new SceneObject(name) { Position = new(place, 0), Components = { picture, new BoxCollider { Size = area.Size, Offset = area.Center } } };
        Object.Children.Add(added);
        return added;
    }

    private void AddFigure(ZevraCharacter character, float x)
    {
        var figure = CharacterFigure.Declare(character.NameText, character.Look);
        figure.Position = new(x, 0, 0);
        // Drawn looking to the left; two who stand together look at each other.
        if (x < 0) figure.Scale = new(-1, 1);
        Object.Children.Add(figure);
        characterAnimator = figure.Get<Animator>()!;
        characterAnimator.Play(Habit);
    }

    private static AnimatorController Bobbing() => new()
    {
        new AnimatorState("bob", new AnimationClip { { "", Channel.Y, new AnimationCurve((0, 0), (0.8f, 0.12f), (1.6f, 0)) } }) { Next = "bob" },
    };
}
