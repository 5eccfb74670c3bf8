/*
 * Turns the state of the cloud copy into an icon name, a brief text and a full sentence, and shows
 * them. CloudWords picks icon and words, StatusLine.Show puts them on screen and derives the
 * light's colour from the icon name, and Spinner turns an image while it holds the busy icon. The
 * icon names tie them together, so "warning" and "cloud-done" must stay the same in Icon and in
 * Show.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>How the state of the cloud copy is told.</summary>
internal static class CloudWords
{
    public static string Icon(CloudState state) => state switch
    {
        CloudState.SignedOut or CloudState.Guest => "cloud-off",
        CloudState.Checking or CloudState.Saving or CloudState.Deleting => Spinner.Icon,
        CloudState.NoCopy or CloudState.Deleted => "cloud",
        CloudState.Saved => "cloud-done",
        _ => "warning",
    };

    /// <summary>A few words, for the settings.</summary>
    public static string Brief(CloudManager cloud) => cloud.State switch
    {
        CloudState.SignedOut => "@Cloud_Brief_SignedOut",
        CloudState.Guest or CloudState.NoCopy or CloudState.Deleted => "@Cloud_Brief_NoCopy",
        CloudState.Saved => Localization.GetFormat("Cloud_Brief_Saved", When(cloud.CloudData.Sent)),
        _ => cloud.IsBusy ? "@Cloud_Brief_Busy" : "@Cloud_Brief_Trouble",
    };

    /// <summary>
    /// The key is built from the enum member's name, as in "Cloud_State_Saved", so renaming a state
    /// needs new text keys. The words of a failure go before the date.
    /// </summary>
    public static string Whole(CloudManager cloud) =>
        Localization.GetFormat("Cloud_State_" + cloud.State, cloud.Failure?.Words ?? When(cloud.CloudData.Sent));

    /// <summary>"Today, 18:42" or "3 March, 21:07".</summary>
    public static string When(DateTime? date)
    {
        if (date is not { } moment) return Localization.Get("Cloud_NoDate");
        var today = NTimeManager.CurrentTime.Date;
        // Compares calendar days and years, not elapsed time: on 2 January, a moment on 31
        // December gets the form with the year.
        var form = moment.Date == today ? "Cloud_DateToday" : moment.Year == today.Year ? "Cloud_DateThisYear" : "Cloud_Date";
        return moment.ToString(Localization.Get(form), Localization.Instance.Culture);
    }
}

/// <summary>Says in a picture, a colour and a sentence how things stand.</summary>
public sealed class StatusLine
{
    public required Panel Light { get; init; }
    public required Image Sign { get; init; }
    public required Label Words { get; init; }

    public void Show(string icon, string words)
    {
        Sign.Picture = Kit.IconPicture(icon);
        Words.Text = words;
        Light.Tint = Color.Lerp(Color.White, icon == "warning" ? Palette.Sun : icon == "cloud-done" ? Palette.Mint : Palette.Sky, 0.25f);
    }
}

/// <summary>Turns its icon in steps for as long as that is the spinner.</summary>
internal sealed class Spinner : Component
{
    public const string Icon = "spinner";

    private readonly Picture spinner = Kit.IconPicture(Icon);

    protected override void OnUpdate()
    {
        // A step of 45 degrees every tenth of a second, a full turn in 0.8: at 1.25 s, 12 % 8 = 4
        // gives -180. Another picture is set upright again.
        var angle = Get<Image>()!.Picture == spinner ? (int)(Time.RealNow * 10) % 8 * -45 : 0;
        if (Object.Angle != angle) Object.Angle = angle;
    }
}
