/*
 * Shows whom a draw can bring, on a normal or a VIP page of one panel, and leads from a hero to
 * the details. A press on the gold or gems preview asks the Client for the loot, and the panel
 * opens once ongetsystemloot hears the answer. The VIP loot is asked for along with the offers and
 * kept in mVipDrawRewards, so its page opens straight from that list. The same answer picks the
 * hero for the big picture.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Whom a draw can bring, and the hero of the hour.
public partial class UGUI_CardDrawUI
{
    private const int VipExplanation = 32;
    private const int HotSpotAptitude = 16;

    public SceneObject mPreviewPanel = null!;
    public TweenScale mPreviewTween = null!;
    public SceneObject mNormalPreviewPage = null!;
    public GridLayout mPreviewGrid = null!;
    public SceneObject mPreviewElement = null!;
    public SceneObject mVipPreviewPage = null!;
    public Label mVipPreviewDesc = null!;
    public Rect mVipPreviewRectTrans = null!;
    public Rect mVipPreviewRewardRectTrans = null!;
    public Rect mVipPreviewPageRectTrans = null!;
    public GridLayout mVipPreviewGrid = null!;
    public SceneObject mVipPreviewElement = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualifications = null!;

    /// <summary>The best hero of the VIP draws; a press tells more of them.</summary>
    public Image mMonthHotSpotCardImage = null!;

    private readonly List<Reward> mVipDrawRewards = [];
    /// <summary>
    /// The place of the grid, not of the panel, as InitUI found it; showLootItems puts the grid
    /// back there for each new list.
    /// </summary>
    private Vector2 mPreviewPanelDefaultPosition;

    public void onPreview(SceneObject obj)
    {
        switch (obj.Name)
        {
            case "juniorPreviewBtn":
                Client?.getSystemLoot((int)GameSystemType.GST_CardDrawGold);
                break;
            case "seniorPreviewBtn":
                Client?.getSystemLoot((int)GameSystemType.GST_CardDrawGems);
                break;
            case "vipPreviewBtn":
                // The list is empty until the VIP loot has been heard, and then only the notice of
                // ShowPanel appears.
                showViplootItems(mVipDrawRewards);
                break;
        }
    }

    public void showLootItems(List<Reward> rewards)
    {
        mNormalPreviewPage.SetActive(true);
        mVipPreviewPage.SetActive(false);
        if (!ShowPanel(rewards))
            return;
        Fill(mPreviewGrid, mPreviewElement, rewards);
        mPreviewGrid.Get<Rect>()!.Position = mPreviewPanelDefaultPosition;
    }

    public void showViplootItems(List<Reward> rewards)
    {
        if (!ShowPanel(rewards))
            return;
        mVipPreviewPage.SetActive(true);
        mNormalPreviewPage.SetActive(false);
        // A rule of just "{}" is not shown, and the label keeps the text it had.
        if (SystemExplainSet.Instance.getSystemExplain(VipExplanation).RuleContent is var rule and not "{}")
            mVipPreviewDesc.Text = rule;
        // Measured after the text is set, because everything below moves with it. A height of 100
        // puts the description at -120 and the rewards at -140, and makes the page 140 plus the
        // height of the rewards.
        var height = mVipPreviewDesc.PreferredHeight;
        mVipPreviewRectTrans.Position = new Vector2(2, -20 - height);
        mVipPreviewRewardRectTrans.Position = new Vector2(0, -40 - height);
        Fill(mVipPreviewGrid, mVipPreviewElement, rewards);
        UIManager.Instance.ReCalculateGridRect(mVipPreviewGrid);
        // Reads the height of the rewards only after the grid has been filled and recalculated;
        // keep that order.
        mVipPreviewPageRectTrans.Height = 40 + height + mVipPreviewRewardRectTrans.Height;
    }

    public void closePreview()
    {
        // A panel that is already closed leaves the tween and the place of the bar alone.
        if (!mPreviewPanel.IsActive)
            return;
        mPreviewPanel.SetActive(false);
        mPreviewTween.ResetToBeginning();
        mPreviewTween.IsEnabled = true;
        // Undoes the 0 from ShowPanel: the bar goes from first among its siblings back to last.
        mUpPartResaurce.OrNone()?.SiblingIndex = int.MaxValue;
    }

    public void onClickDayHotSpotCard(SceneObject obj)
    {
        // The object's name has to be a hero ID in plain digits; NumberStyles.None refuses signs
        // and spaces. A template with ID -1 is taken as no hero, and the press does nothing.
        if (int.TryParse(obj.Name, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && CardTemplateSet.Instance.getCardTemplate(id).ID != -1)
            ShowDetails(id);
    }

    public void onClickPreviewHero(UGUI_RewardItem cell)
    {
        // Only for a reward of type AT_Card is Value used as a hero ID; a press on any other cell
        // does nothing.
        if (cell.mReward is NReward { Type: AttributeType.AT_Card } hero)
            ShowDetails(hero.Value);
    }

    [Hears(nameof(Client.OnGetSystemLoot))]
    public void ongetsystemloot(GameSystemType systemType, List<Reward> rewards)
    {
        switch (systemType)
        {
            case GameSystemType.GST_CardDrawGold or GameSystemType.GST_CardDrawGems:
                UIManager.Instance.TellOnce();
                showLootItems(rewards);
                break;
            case GameSystemType.GST_CardDrawVip:
                mVipDrawRewards.Clear();
                mVipDrawRewards.AddRange(rewards);
                // Takes the last hero in the order of Drawable whose aptitude is 16 or more. When
                // there is none, the picture stays as it was.
                if (DrawPool.Drawable(rewards).LastOrDefault(static hero => hero.Qualifications >= HotSpotAptitude) is { } best)
                    ShowHotSpot(best);
                break;
        }
    }

    private void ShowHotSpot(CardTemplate hero)
    {
        mMonthHotSpotCardImage.ShowPicture(Global.loadHalfBodySprite(hero.HeadUrl), isNativeSize: true);
        // The name carries the ID in the form that onClickDayHotSpotCard parses.
        mMonthHotSpotCardImage.Object.Name = $"{hero.ID}";
        mMonthHotSpotCardImage.SetActive(true);
    }

    /// <summary>False for a draw that brings nothing.</summary>
    private bool ShowPanel(List<Reward> rewards)
    {
        if (rewards.Count == 0)
        {
            Message.Instance.sendNotice("No items can be previewed.");
            return false;
        }

        mUpPartResaurce.OrNone()?.SiblingIndex = 0;
        mPreviewPanel.SetActive(true);
        return true;
    }

    private void Fill(GridLayout grid, SceneObject element, List<Reward> rewards) =>
        UIManager.Instance.Fill(grid, element, "hero", DrawPool.HeroesIn(rewards), (UGUI_RewardItem cell, CardTemplate hero) => DrawPool.Show(hero, cell, mQualifications));

    private void ShowDetails(int heroID)
    {
        // The arrows turn through those who are still to be won, as the last draw has left them.
        UGUI_HandBook.m_HandbookInfo = ClientData.handbookData.GetHandbook() ?? UGUI_HandBook.m_HandbookInfo;
        UGUI_HandBook.LoadDataInLoacl();
        ShownHero hero;
        // A card in CardsData goes before an entry in the handbook, and a hero found in neither
        // opens nothing. The handbook is renewed above because the second search reads it.
        if (ClientData.CardsData.GetCardByID(heroID) is { } card)
            hero = new(card);
        else if (UGUI_HandBook.m_HandbookInfo?.Cards.Find(known => known.CardID == heroID) is { } entry)
            hero = new(HandBookHero.Of(entry));
        else
            return;
        hero.isFromFormationUI = HeroDetailCloseType.HDCT_CardDraw;
        LeadTo(hero);
    }
}
