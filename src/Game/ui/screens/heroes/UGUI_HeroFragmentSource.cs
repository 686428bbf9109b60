using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of a hero's stars: the shards for the next one, and what each brings.</summary>
public sealed partial class UGUI_HeroFragmentSource : Component
{
    private const float FirstLine = -5;
    private const float Gap = 10;

    public SceneObject mFragObject = null!;
    public Label fragmentValue = null!;
    public Image fragmentProgress = null!;
    public SceneObject mFindBtn = null!;
    public Button risesAstralButton = null!;
    public Label risesAstralText = null!;
    public Label mCostText = null!;

    /// <summary>Copied for every star.</summary>
    public SceneObject mSkillElement = null!;

    /// <summary>Copied for every skill that a star changes.</summary>
    public SceneObject mSkillInfoObject = null!;
    public Rect mSkillGridRect = null!;

    public void setPage()
    {
        if (mInfo is not { } info || UGUI_HeroUIBase.currentCard is not { } card)
            return;
        risesAstralText.Text = "Upgrade";
        risesAstralButton.SetActive(!info.IsMax);
        mCostText.Text = $"{info.Gold}";
        ShowShards(info.Materials.Sum(static m => m.ItemNumOwned), info.Materials.Sum(static m => m.ItemNum), info.IsMax);
        ShowStars(card.ID, card.Star, info.Skills);
    }

    /// <summary>Shows a hero whom the player doesn't have: the shards that call them, and what awaits.</summary>
    public void ShowCollection(HandBookHero hero)
    {
        risesAstralButton.SetActive(false);
        ShowShards(hero.cardinfo.ItemNumOwned, hero.cardinfo.ItemNum, isFull: false);
        ShowStars(hero.tmpTemplate.ID, 0, ChangesOf(hero.tmpTemplate.ID));
    }

    /// <summary>The skills that stars change, as the table tells them behind a star's text.</summary>
    private static List<CardWaken.SkillInfo> ChangesOf(int cardID) =>
    [
        .. from star in CardWakenDisplaySet.Instance.GetCardWakenDisplay(cardID).DescByStarDict
           let parts = star.Value.Split('|')
           where parts.Length == 3
           select new CardWaken.SkillInfo { Star = star.Key, SrcSkillID = int.Parse(parts[1], CultureInfo.InvariantCulture), SkillID = int.Parse(parts[2], CultureInfo.InvariantCulture) },
    ];

    private void ShowShards(int owned, int needed, bool isFull)
    {
        mFragObject.SetActive(true);
        fragmentProgress.FillAmount = isFull || needed <= 0 ? 1 : Math.Clamp((float)owned / needed, 0, 1);
        fragmentValue.Text = isFull ? "MAX" : owned < needed ? $"{owned}/{needed}" : $"<color=#FFFFFF>{owned}/{needed}</color>";
    }

    private void ShowStars(int cardID, int stars, List<CardWaken.SkillInfo> changes)
    {
        mSkillElement.SetActive(false);
        mSkillInfoObject.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElmentByTransform(mSkillGridRect.Object);
        var y = FirstLine;
        foreach (var (star, text) in CardWakenDisplaySet.Instance.GetCardWakenDisplay(cardID).DescByStarDict)
        {
            var line = Add(mSkillElement, $"{star}", y);
            var words = $"{star} star:{text.Split('|')[0]}";
            line.name.Show(stars < star ? $"<color=#777777>{words}</color>" : words);
            if (stars < star)
                UIManager.Instance.FadeImageColor(line.headIcon);
            y -= line.name!.PreferredHeight + Gap;
            foreach (var change in changes.Where(c => c.Star == star))
            {
                var row = Add(mSkillInfoObject, $"si{star}", y);
                Show(row, change);
                y -= GrowWithTexts(row) + Gap;
            }
        }

        mSkillGridRect.Height = -y;
    }

    private static UGUI_HeroFragmentSourceGridInfo Add(SceneObject template, string name, float y)
    {
        var line = UIManager.Instance.AddChildElementByTemplete(template, name);
        var rect = line.Get<Rect>()!;
        rect.Position = rect.Position with { Y = y };
        return line.Get<UGUI_HeroFragmentSourceGridInfo>()!;
    }

    private static float GrowWithTexts(UGUI_HeroFragmentSourceGridInfo row)
    {
        var (rect, text) = (row.Object.Get<Rect>()!, row.state!);
        return rect.Height += Math.Max(0, Math.Max(text.PreferredHeight, row.openLevelDescription!.PreferredHeight) - text.Rect.Height);
    }

    private static void Show(UGUI_HeroFragmentSourceGridInfo row, CardWaken.SkillInfo change)
    {
        var (before, after) = (SkillTemplateSet.Instance.getSkillTemplate(change.SrcSkillID), SkillTemplateSet.Instance.getSkillTemplate(change.SkillID));
        row.headIcon.Show($"SkillIcon/{before.IconUrl}");
        row.name.Show($"{before.Name} Lv.{before.Level}");
        row.state.Show(before.Text);
        row.mOtherIcon.Show($"SkillIcon/{after.IconUrl}");
        row.mOtherName.Show($"{after.Name} Lv.{after.Level}");
        row.openLevelDescription.Show(after.Text);
        row.mStarNum.Show($"{change.Star} to unlock");
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>What the next star of the shown hero takes, as told last.</summary>
        public CardWaken.Info? mInfo;
    }
}
