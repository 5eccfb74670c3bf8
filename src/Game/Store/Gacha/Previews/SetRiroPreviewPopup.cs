using Encore.Engine;

namespace Encore.Game;

/// <summary>The idols of a banner, with the chance of each.</summary>
public class SetRiroPreviewPopup : BannerPreviewPopup
{
    public const string PopupName = "SetRiroPreview_Popup";

    /// <summary>A column for each rarity, the rarest first, unless there is only one.</summary>
    public required SceneObject contentRewardsColumns;
    public required Template riroRow, column;

    protected override void Fill(GachaData gacha)
    {
        var idols = gacha.Candidates.Order().ToList();
        var sum = idols.Sum(static idol => idol.probability);
        var grades = idols.GroupBy(static idol => CoulmnItemProbController.GradeOf(idol.probability)).ToList();
        var isOneList = grades.Count <= 1;
        contentRewards.Active = isOneList;
        contentRewardsColumns.Active = !isOneList;
        CoulmnItemProbController? current = null;
        foreach (var grade in grades)
        {
            if (!isOneList)
            {
                current = column.Instantiate<CoulmnItemProbController>(contentRewardsColumns);
                current.SetRare(grade.First().probability);
            }
            foreach (var idol in grade)
                riroRow.Instantiate<RiroItemProbController>(current?.idols ?? contentRewards).SetRiroProb(
                    idol.riro!.icon, Localization.Get(idol.riro.name), Numbers.Percent(100 * idol.probability / sum));
        }
        current?.DisableLine();
        if (isOneList) PreviewScreens.FitOdds(Object, PreviewScreens.OddsColumns, (idols.Count - 1) / PreviewScreens.OddsColumns + 1, hasHeads: false);
        else PreviewScreens.FitOdds(Object, grades.Count, grades.Max(static grade => grade.Count()), hasHeads: true);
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

/// <summary>Idols of one rarity, which their chances tell.</summary>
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

    internal static int GradeOf(float percent) => percent switch
    {
        >= 10 => 0,
        >= 8 => 1,
        >= 4 => 2,
        >= 0 => 3,
        _ => -1,
    };
}
