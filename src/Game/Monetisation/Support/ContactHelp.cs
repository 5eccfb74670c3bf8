using System.Runtime.InteropServices;
using System.Text;
using Encore.Engine;

namespace Encore.Game;

public enum EInquiryHelp { None = 0, Bug = 1, Purchase = 2, Suggestion = 3, Other = 4 }

/// <summary>Opens a letter to support in the player's mail program, with what helps to answer it.</summary>
public class ContactHelp : Component
{
    /// <summary>What a device without a battery reports, in percent.</summary>
    private const int UnknownBattery = -100;

    public Label? userIDText, gameVersionText, mailTitle;

    /// <summary>All that belongs to a letter, and what stands in its place while there is no address.</summary>
    public SceneObject[] letter = [], noAddress = [];
    public string outAppPopupRoute = OutAppMessage.Path, outAppMessage = "Leave_Text", outAppTitle = "Leave_Title";
    public EInquiryHelp inquiryType;

    /// <summary>The characters of the device's identifier in another order, without its dashes.</summary>
    public static string userID
    {
        get
        {
            var (left, id) = (Device.Id.ToList(), new StringBuilder());
            for (var step = 0; left.Count > 0; step++)
            {
                var place = step % left.Count;
                if (left[place] != '-') id.Append(left[place]);
                left.RemoveAt(place);
            }
            return id.ToString();
        }
    }

    private static string Address => CCPA.isMinor() ? ServiceSettings.Current.supportAddressForMinors : ServiceSettings.Current.supportAddress;

    /// <summary>What support asks for, wherever it is found.</summary>
    public static void CopyId()
    {
        Device.Clipboard = $"{AppInfo.VersionText}, ID: {userID}";
        Toast.Show("copy", "@Contact_Copied");
    }

    public void SetInquiry(EInquiryHelp inquiry) => inquiryType = inquiry;

    public void SendEmail()
    {
        if (Address.Length == 0) Toast.Show("mail", "@Contact_NoAddress");
        else if (CCPA.isMinor()) OutAppMessage.Ask(SendMailTo, outAppPopupRoute, outAppMessage, outAppTitle);
        else SendMailTo();
    }

    protected override void OnEnable()
    {
        var hasAddress = Address.Length > 0;
        foreach (var piece in letter) piece.Active = hasAddress;
        foreach (var piece in noAddress) piece.Active = !hasAddress;
        mailTitle?.Text = hasAddress ? TextTags.Escape(Address) : "@Contact_NoAddress";
        userIDText?.Text = "ID: " + userID;
        gameVersionText?.Text = AppInfo.VersionText;
    }

    private void SendMailTo()
    {
        var subject = $"{AppInfo.ProductName} - :{AppInfo.VersionText}";
        if (inquiryType != EInquiryHelp.None) subject += " - " + inquiryType.ToString().ToUpperInvariant();
        var megabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
        string[] lines =
        [
            Localization.Get("Contact_Letter"),
            "",
            $"System: {RuntimeInformation.OSArchitecture} - {RuntimeInformation.OSDescription}",
            $"Language: {LanguageDetect.GetISODevice()}::{LanguageDetect.GetISODetected()}::{Preferences.GetText(Localization.preferenceKey)}",
            $"Battery Level: {Numbers.Plain(UnknownBattery)} {(Preferences.GetInt(CCPA.AgeKey) < CCPA.AdultAge ? '-' : '+')}",
            $"Memory: {Numbers.Plain(megabytes)}{TimeTravelerController.Mark}",
            "",
            Localization.Get("Contact_LetterEnd"),
        ];
        // With its "@" escaped, the link would name nobody.
        var address = Uri.EscapeDataString(Address).Replace("%40", "@", StringComparison.Ordinal);
        GoToWebsite.Go_to_website($"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(string.Join("\r\n", lines))}");
    }
}
