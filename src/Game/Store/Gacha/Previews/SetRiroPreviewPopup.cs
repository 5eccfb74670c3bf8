using Encore.Engine;

namespace Encore.Game;

/// <summary>The idols of a banner, with the chance of each.</summary>
public class SetRiroPreviewPopup : BannerPreviewPopup
{
    public const string PopupName = "SetRiroPreview_Popup";

    /// <summary>A column for each chance, the smallest first, unless all are equal.</summary>
    public required SceneObject contentRewardsColumns;
    public required Template riroRow, column;

    protected override void Fill(GachaData gacha)
    {
        var idols = gacha.Candidates.Order().ToList();
        var sum = idols.Sum(static idol => idol.probability);
        var isOneList = idols.TrueForAll(idol => idol.probability == idols[0].probability);
        contentRewards.Active = isOneList;
        contentRewardsColumns.Active = !isOneList;
        CoulmnItemProbController? current = null;
        var chance = -1f;
        foreach (var idol in idols)
        {
            if (!isOneList && idol.probability != chance)
            {
                chance = idol.probability;
                current = column.Instantiate<CoulmnItemProbController>(contentRewardsColumns);
                current.SetRare(chance);
            }
            riroRow.Instantiate<RiroItemProbController>(current?.idols ?? contentRewards).SetRiroProb(
                idol.riro!.icon, Localization.Get(idol.riro.name), Numbers.Percent(100 * idol.probability / sum));
        }
        current?.DisableLine();
        var chances = idols.CountBy(static idol => idol.probability).ToList();
        if (isOneList) PreviewScreens.FitOdds(Object, PreviewScreens.OddsColumns, (idols.Count - 1) / PreviewScreens.OddsColumns + 1, hasHeads: false);
        else PreviewScreens.FitOdds(Object, chances.Count, chances.Max(static same => same.Value), hasHeads: true);
    }
}

/// <summary>One idol and its chance.</summary>
public class RiroItemProbController : Component
{
    public required Image riroIcon;
    public required Label riroName, riroProb;

    public void SetRiroProb(Picture? icon, string idol, string prob)
    {
        riroIcon.Picture = icon;
        (riroName.Text, riroProb.Text) = (idol, prob);
    }
}

/// <summary>Idols with the same chance.</summary>
public class CoulmnItemProbController : Component
{
    /// <summary>Parts this column from the next one.</summary>
    public required SceneObject line;
    public required Label title;
    public required SceneObject stars, idols;

    /// <summary>From the likeliest to the rarest.</summary>
    public List<string> titleKeys = ["Rarity_Common", "Rarity_Rare", "Rarity_Celeb", "Rarity_Star"];

    public void SetRare(float percent)
    {
        var grade = GradeOf(percent);
        if (grade < 0) return;
        title.Text = Localization.Get(titleKeys[grade]);
        for (var i = 0; i <= grade; i++) stars.Children[i].Active = true;
    }

    public void DisableLine() => line.Active = false;

    private static int GradeOf(float percent) => percent switch
    {
        >= 10 => 0,
        >= 8 => 1,
        >= 4 => 2,
        >= 0 => 3,
        _ => -1,
    };
}
