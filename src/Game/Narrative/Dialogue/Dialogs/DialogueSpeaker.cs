using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The speaker in person behind a dialog: talks while the line is typed and shows moods.</summary>
public sealed class DialogueSpeaker : Component
{
    private const string Pose = "Riro_", Talking = "Riro_Talking", Listening = "Riro_Idle", NoMood = "none";
    private const int Faces = 1;

    /// <summary>What the figure wears: a look with the dress of the day, or an idol's outfit and the player's choice for it.</summary>
    private object? look;
    private SceneObject? figure;
    private string pose = "";

    public bool ShowsSomebody => look is not null;

    /// <summary>The figure's height in interface units; its feet stand this far below the lower edge of the object.</summary>
    public void Fit(float height, float sunk)
    {
        if (figure is null) return;
        figure.Scale = new Vector2(height / CharacterFigure.Height);
        figure.Position = new Vector3(0, -sunk, 0);
    }

    /// <summary>Shows somebody, or nobody.</summary>
    public void Show(ZevraCharacter? character) => Show(character?.Look is null ? null : (character.Look, character.DressNow), figure =>
    {
        figure.Get<CharacterFigure>()!.Wear(character!.Look!);
        figure.Get<FigureActor>()!.WearDressOf(character);
    });

    /// <summary>Shows an idol in the clothes that it wears now.</summary>
    public void Show(RiroInventoryItemData idol)
    {
        var chosen = ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(idol.id)?.personalizatioData ?? "";
        Show((idol.visualData, chosen), figure => figure.Get<DressCharacter>()!.WearIdol(idol, chosen));
    }

    private void Show(object? shown, Action<SceneObject> dress)
    {
        SetMood("");
        if (Equals(shown, look)) return;
        look = shown;
        if (look is not null)
        {
            if (figure is null) Object.Children.Add(figure = CharacterFigure.Declare("Figure", null, new DressCharacter(), new FigureActor { useAutoSorting = false }));
            dress(figure);
            Object.GetInParents<DialogueFrame>()?.Fit();
        }
        figure?.Active = look is not null;
    }

    /// <summary>A mood's face, such as "happy", or a pose, such as "Wave"; "" for neither.</summary>
    public void SetMood(string mood)
    {
        pose = "";
        if (figure?.Get<Animator>() is not { } animator) return;
        var isPose = mood.Length > 0 && animator.Has(Pose + mood);
        if (isPose) animator.Play(pose = Pose + mood);
        animator.Play(isPose || mood.Length == 0 ? NoMood : mood, Faces);
    }

    public void Talk(bool talks)
    {
        if (pose.Length == 0 && figure is { ActiveInHierarchy: true }) figure.Get<Animator>()!.Play(talks ? Talking : Listening);
    }
}
