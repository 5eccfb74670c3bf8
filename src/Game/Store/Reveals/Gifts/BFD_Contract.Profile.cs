using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What the profile card says.
public partial class BFD_Contract
{
    private const float NarrowScale = 0.8f;

    /// <summary>Profile and earnings, beside the idol.</summary>
    public SceneObject statsContainer = null!, subjectContainer = null!;

    /// <summary>The contract, with the name on it.</summary>
    public SceneObject vignettesContainer = null!;
    public Label contractName = null!, photoName = null!, cardName = null!;

    /// <summary>The idol in person, or the card that shows instead.</summary>
    public SceneObject person = null!, photo = null!;
    public Image previewRiro = null!, cardImage = null!, riroCardIconImage = null!, levelUpProgressImage = null!, rarityIcon = null!, seal = null!;
    public SceneObject newBadge = null!, dressButton = null!;
    public Label textName = null!, textType = null!, textBirth = null!, textBlood = null!, textRating = null!, textHeight = null!, textSign = null!;

    /// <summary>What the idol earns at a station.</summary>
    public Label textCoins = null!, textShards = null!, textFame = null!, textTime = null!;
    public Label textRiroCards = null!, textTraining = null!, textRankCurrentLevel = null!, textRankNextLevel = null!;

    private void Fill(RiroData idol, bool isRiroCard, int card)
    {
        if (idol.Entry is not { } entry) return;
        riroData = entry;
        textName.Text = contractName.Text = cardName.Text = "@" + entry.name;
        photoName.Text = "@Reveal_OneMoreCopy";
        textType.Text = $"@Type_{entry.personality}";
        textBirth.Text = entry.birth;
        textBlood.Text = entry.bloodType;
        textRating.Text = entry.rarity.Letter();
        textHeight.Text = Localization.GetFormat("RiroPopup_Centimetres", entry.height);
        textSign.Text = $"@Sign_{entry.sign}";
        textCoins.Text = Numbers.Plain(idol.GetCoins());
        textShards.Text = Numbers.Plain(idol.GetShards());
        textFame.Text = Numbers.Plain(idol.GetFame());
        textTime.Text = Numbers.Plain(idol.GetTime());
        textTraining.Text = TrainingOf(idol);
        textRiroCards.Text = CopiesOf(idol);
        textRiroCards.Object.StopTweens();
        textRiroCards.Object.Scale = Vector2.One;
        riroCardIconImage.Picture = entry.icon;
        textRiroCards.Object.Parent!.Active = idol.CopiesForNextStep > 0 || idol.duplicates > 0;
        levelUpProgressImage.FillAmount = idol.WayToNextLevel;
        textRankCurrentLevel.Text = LevelText(idol.level);
        textRankNextLevel.Text = LevelText(Math.Min(idol.level + 1, idol.GetMaxLevel()));
        rarityIcon.Picture = seal.Picture = Kit.IconPicture($"rarity-{Kit.NameOf(entry.rarity)}");
        ShowSubject(idol, entry, isRiroCard ? entry.photoCards[card] : null);
    }

    private void ShowSubject(RiroData idol, RiroInventoryItemData entry, Picture? card)
    {
        newBadge.Active = person.Active = card is null;
        // The lesson goes on with the newcomer, not with the mirror.
        dressButton.Active = card is null && ZTTutorialController.GachaFinished;
        photo.Active = card is not null;
        if (card is not null)
        {
            previewRiro.Picture = card;
            return;
        }
        person.Get<DressCharacter>()!.WearIdol(entry, idol.personalizatioData);
        person.Get<Animator>()!.Play("Riro_Cheer");
    }

    /// <summary>The count of cards is read anew and hops.</summary>
    public void RefreshRiroCardStats()
    {
        if (data is null) return;
        textRiroCards.Text = CopiesOf(data);
        var label = textRiroCards.Object;
        label.Scale = Vector2.One;
        label.ScaleTo(new Vector2(1.1f, 0.9f), 0.1f, Easing.Linear)
            .Then(() => label.ScaleTo(new Vector2(0.9f, 1.1f), 0.15f, Easing.Linear)
            .Then(() => label.ScaleTo(Vector2.One, 0.05f, Easing.Linear)));
    }

    protected override void OnStart() => FitWindow();

    protected override void OnResize() => FitWindow();

    /// <summary>In tall windows the cards lie below the idol, where there is room.</summary>
    private void FitWindow()
    {
        var scale = RevealStage.IsNarrow && !ByWindow.IsTall ? NarrowScale : 1;
        statsContainer.Scale = subjectContainer.Scale = vignettesContainer.Scale = new Vector2(scale);
    }

    private static string LevelText(int level) => Localization.GetFormat("Level_Row", level);
}
