using ClientCore;
using Engine;
using static ClientCore.ModifiedAttributeType;

namespace Game;

/// <summary>The heroes' jewels: who wears which, how they grow, and what becomes of those that nobody needs.</summary>
public sealed partial class UGUI_JewelUI : UGUI_UIBase
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The id of the hero who is shown; −1 for the first of the team.</summary>
        public int curSelectCardID = NoHero;
    }

    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    /// <summary>The explanation that the rules tell.</summary>
    public int mRuleID = 35;

    private UGUI_UpPartResource? upScript;

    /// <summary>What the team has gained or lost since that was last told.</summary>
    private int powerChange;

    public override void OpenWindow()
    {
        if (UIManager.Instance.GetUpPartResaurcePanel(Object) is { } bar)
        {
            bar.SiblingIndex = mGemBagPage.SiblingIndex;
            upScript = bar.Get<UGUI_UpPartResource>();
            upScript?.showFrag();
        }

        mRuleText.Text = SystemExplainSet.Instance.getSystemExplain(mRuleID).RuleContent;
        foreach (var page in (ReadOnlySpan<SceneObject>)[mRulePage, mGemBagPage, mGemTipPage, mUpgradePage.Object, mGemSkillPage, mGemSmeltPage])
            page.SetActive(false);
        base.OpenWindow();
        heroModleInUI.RotateHeroInit();
        initHeroes();

        // What lies in the bag decides who can wear more, so what is kept may be old.
        ClientData.CardsData.getCards(true);
    }

    public override void CloseWindow()
    {
        heroModleInUI.ClearModel();
        base.CloseWindow();
    }

    public void onClickRule() => mRulePage.SetActive(true);

    public void onCloseRule() => mRulePage.SetActive(false);

    public void onClickExit() => LeadBack();

    internal static string NameOf(Item jewel, int star) =>
        Card.GetContentForOneColorWithPropsQuality(jewel.Quality, star > 0 ? $"{jewel.Name} +{star}" : jewel.Name);

    /// <summary>What jewels give, a line each.</summary>
    private static IEnumerable<string> LinesOf(IEnumerable<KeyValuePair<MagicAttribute, int>> attributes) => attributes.Where(static a => a.Value >= 1).Select(static a =>
        $"<color=#A9FFE4>{MagicAttributeConverter.convertString(a.Key)}:</color> <color=#F6DB34>{UGUI_HeroEquipUI.GetEquipValueByAttr(a.Key, a.Value)}</color>");

    [Hears]
    private void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (attrType == MAT_JewelFragment)
            upScript?.mJewelFragLabel.Text = $"{absValue:N0}";
        if (attrType != MAT_BattlePoint || value == 0)
            return;

        // It is told together with what has changed in the slots.
        powerChange += value;
        Client?.getCardJewelSlotInfo(curSelectCardID);
    }
}
