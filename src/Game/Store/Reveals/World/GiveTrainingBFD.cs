using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol's training points, rising over the place where it trained.</summary>
public class GiveTrainingBFD : WorldReveal
{
    /// <summary>Keeps the bars off the face of the idol below.</summary>
    internal const float Lift = 80;

    public required Label text, dupsText;
    public required ProgressBar traingFill, dupsFill;
    public required SceneObject dupesBar;
    public required Image DupsIcon;
    public string SFX = "SFX_SpeedUp3";

    private RiroData? data;

    internal static SceneObject Declare()
    {
        var training = Kit.Bar("mint", text: "0").Part(out ProgressBar points).Part(out Label pointsText).At(Place.Center(330, 40, 20, Lift - 96)).With(
            Kit.Icon("training", 72).At(Place.Left(-44, 72, 72)));
        points.FollowTime = 0;
        var duplicates = Kit.Bar("lavender", text: "0").Part(out ProgressBar copies).Part(out Label copiesText).At(Place.Center(330, 40, 20, Lift - 160)).With(
            Kit.Icon("photo-card", 72).Part(out Image face).At(Place.Left(-44, 72, 72)));
        var reveal = new GiveTrainingBFD { Stay = 2.3f, traingFill = points, text = pointsText, dupesBar = duplicates, dupsFill = copies, dupsText = copiesText, DupsIcon = face };
        return Around("GiveTrainingBFD", reveal,
            Kit.Glow().At(Place.Center(GlowSize, GlowSize, 0, Lift)),
            Kit.Row(10, Kit.Text("+1", TextStyles.Reveal with { Size = 92, Outline = Palette.Ink }), Kit.Icon("level-up", 104)).At(Place.Center(600, 120, 0, Lift)),
            training,
            duplicates);
    }

    /// <summary>Counts up to the new points. When a level can follow, that is celebrated.</summary>
    public void SetLevelChange(RiroData idol, int target, int required)
    {
        data = idol;
        var duplicates = idol.CopiesForNextStep;
        dupesBar.Active = duplicates > 0;
        dupsText.Text = Numbers.OutOf(idol.duplicates, duplicates);
        dupsFill.Value = idol.duplicates / (float)Math.Max(duplicates, 1);
        if (idol.Entry?.Portrait is { } face) DupsIcon.Picture = face;
        var total = Math.Clamp(target / (float)Math.Max(required, 1), 0, 1);
        Play(target, 1, (number, share) =>
        {
            text.Text = Numbers.OutOf(number, required);
            traingFill.Value = share * total;
        });
    }

    protected override void OnCounted()
    {
        if (data!.CanLevelUp()) Delay(Celebrate, 1);
    }

    private void Celebrate()
    {
        // The badge takes its place.
        Rise(speed: 4);
        ZTGameManager.ParticlesManager.PlaceBDF("VFX_LevelUP", Object.WorldPosition + new Vector3(0, 0.5f, 0), 1);
        Zevra.AudioManager?.PlaySFXByName(SFX);
    }
}
