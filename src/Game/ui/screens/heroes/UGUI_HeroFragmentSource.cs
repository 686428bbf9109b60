using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of a hero's stars: the shards for the next one, and what each brings.</summary>
public sealed partial class UGUI_HeroFragmentSource : Component
{
    public SceneObject mFragObject = null!;
    public Label fragmentValue = null!;
    public Image fragmentProgress = null!;
    public SceneObject mFindBtn = null!;
    public Button risesAstralButton = null!;
    public Label risesAstralText = null!;
    public Label mCostText = null!;
    public StarList mStars = null!;

    public void setPage()
    {
        if (mInfo is not { } info || UGUI_HeroUIBase.currentCard is not { } card)
            return;
        risesAstralText.Text = "Upgrade";
        risesAstralButton.SetActive(!info.IsMax);
        risesAstralButton.Get<Image>()?.Look = info.CanWaken ? null : Looks.Grey;
        mCostText.Text = $"{info.Gold:N0}";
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

    private void ShowStars(int cardID, int stars, List<CardWaken.SkillInfo> changes) => mStars.Show(
        CardWakenDisplaySet.Instance.GetCardWakenDisplay(cardID).DescByStarDict, stars,
        star => changes.Where(c => c.Star == star).Select(static c => (c.SrcSkillID, c.SkillID)), isChange: true);

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>What the next star of the shown hero takes, as told last.</summary>
        public CardWaken.Info? mInfo;
    }
}
