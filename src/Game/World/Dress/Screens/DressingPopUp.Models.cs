/*
 * Puts the avatar or an idol in front of the mirror, resets an idol's outfit, and counts and saves
 * looks. riroData decides between the two: null means the avatar. InitAvatar and InitIdol load the
 * figure, keep a copy of what it wears and only then list clothes; CheckIfNewOutfit later compares
 * that copy with the figure. Whoever swaps models has to check and save first, while riroData
 * still tells who is leaving.
 */
using Encore.Engine;

namespace Encore.Game;

// Who stands in front of the mirror, and what becomes of the look.
public partial class DressingPopUp
{
    /// <summary>What was worn when the mirror was taken, to tell a new outfit.</summary>
    private List<DressData> initDressPersonalization = [], initRiroDressPersonalization = [];

    private void InitAvatar()
    {
        ShowMode();
        InputName!.Text = Roster.PlayerAvatarData?.myName ?? "";
        characterDisplay!.LoadVisualData(AcademyWardrobe.Outfit(AcademyWardrobe.AvatarOutfit));
        characterDisplay.ChooseOutfit();
        mirror?.Greet(characterDisplay);
        SetSkins();
        initDressPersonalization = [.. characterDisplay.DressPersonalization];
        Log.Info("Should load personalization " + InputName.Text);
        // From here on ChangeToIdols saves the avatar when it leaves. Before this the figure and
        // the name field are not filled, and saving them would overwrite the avatar's look.
        avatarLoaded = true;
        SetContent(0, left: true);
        SetContent(0, left: false);
    }

    private void InitIdol(RiroData data)
    {
        riroData = data;
        riroInventory = data.Entry!;
        ShowMode();
        nameIdols!.Text = "@" + riroInventory.name;
        characterRiroDisplay!.WearIdol(riroInventory, data.personalizatioData);
        characterRiroDisplay.ChooseOutfit();
        initRiroDressPersonalization = [.. characterRiroDisplay.DressPersonalization];
        SetContent(0, left: false);
    }

    private void ShowMode()
    {
        var idols = IsDressingIdol;
        foreach (var (o, forIdols) in new[]
        {
            (leftIdols, true), (nameIdols!.Object.Parent, true), (resetPersonalization?.Object, true), (characterRiroDisplay!.Object, true),
            (leftPanel, false), (InputName!.Object, false), (characterDisplay!.Object, false),
        }) o?.Active = forIdols == idols;
        // Index 0 is idols, as in the handler that Init gives to modes. That handler must not run
        // here: it would load a model again and come back to this method.
        modes?.SetSilently(idols ? 0 : 1);
        foreach (var item in idolItems) item.Show(riroData);
    }

    /// <summary>Back to what the idol came in. It is kept at the next change of idols or with the accept button.</summary>
    public void ResetPersonalization()
    {
        if (riroInventory?.visualData is not { } outfit) return;
        var idol = characterRiroDisplay!;
        idol.DressPersonalization.Clear();
        idol.LoadVisualData(outfit);
        // With an empty list IsNew has nothing to compare, so a reset idol counts as no new outfit
        // until it is loaded again.
        initRiroDressPersonalization = [];
        idol.ChooseOutfit();
        // Things that look alike share one button under several ids. Grouped by button, ids with 1
        // and 2 free copies set it to 3; set one by one, the last would win.
        foreach (var copies in displayItemsR.GroupBy(static shown => shown.Value, static shown => DressDatabase.GetDressDataByFullID(shown.Key)!))
            copies.Key.SetCount(copies.Sum(FreeCopies));
        ShowWorn();
    }

    /// <summary>Saves the idol in front of the mirror, and changes its clothes in the room.</summary>
    public void UpdateRiro()
    {
        if (riroData is not { } idol || riroInventory is not { } entry) return;
        var record = PlainRecord.Write(characterRiroDisplay!.GetCurrentPersonalization());
        idol.SavePersonalization(record);
        if (!Roster.UserIdolsGameObjects.TryGetValue(idol.id, out var body) || body.OrNone()?.Get<RiroInteractionController>()?.CharacterActivityController is not { } inRoom) return;
        if (entry.visualData is { } outfit) inRoom.LoadVisualConfiguration(outfit);
        inRoom.LoadPersonalization(record);
    }

    /// <summary>Counts a changed outfit. One that only grew is no new one.</summary>
    public void CheckIfNewOutfit()
    {
        if (riroData is not { } idol)
        {
            if (!IsNew(initDressPersonalization, characterDisplay!)) return;
            ZTAnalytics.Send("NewOutfit");
            Log.Info("New Outfit");
            return;
        }
        if (!IsNew(initRiroDressPersonalization, characterRiroDisplay!)) return;
        idol.countNewOutfit++;
        ZTAnalytics.Send("NewRiroOutfit", new() { ["Ruzu"] = riroInventory!.name, ["Count"] = idol.countNewOutfit });
        Log.Info("New idol Outfit " + riroInventory.name);
    }

    /// <summary>
    /// With [A, B] before, [A, B, C] is not new, since only the first two are compared; [A, C], [B,
    /// A] and [A] are.
    /// </summary>
    private static bool IsNew(List<DressData> before, DressCharacter now) => !now.DressPersonalization.Take(before.Count).SequenceEqual(before);

    public override void OnAcceptButton()
    {
        if (animating) return;
        if (!IsDressingIdol && string.IsNullOrWhiteSpace(InputName!.Text))
        {
            InputName.Refuse(SFX_Error);
            return;
        }
        // The save below still needs riroData, which OnDisable clears, so the popup must stay
        // enabled until this method ends.
        base.OnAcceptButton();
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Accept);
        CheckIfNewOutfit();
        if (IsDressingIdol) UpdateRiro();
        else DressedFigure.SaveAvatar(characterDisplay!, InputName!.Text);
    }
}
