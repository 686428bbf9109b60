namespace Game;

// Where a lost battle leads those who want to grow.
public partial class UGUI_MainUI
{
    private const int SkillPage = 2;

    /// <param name="gotoTypeStr">What the player chose on the page of the result.</param>
    public void FightingFinishedAndOpenTatgetUI(string gotoTypeStr)
    {
        UGUI_HeroUIBase.heroUINameBeforeEnterDungeon = "";
        UGUI_ItemDetailUI.defaultSubIndex = UGUI_HeroEquipBagUI.defaultSubIndex = 0;
        HidePanels();
        switch (gotoTypeStr)
        {
            case "GotoHeroAtlar":
                Leave("CardDrawUI");
                break;
            case "GotoSkillUp":
                UGUI_HeroDetailInfoUI.defaultIndexSubSelect = SkillPage;
                Leave("HeroDetailInfoUI", AskForHeroes);
                break;
            case "GotoHeroUp":
                Leave("HeroDetailInfoUI", AskForHeroes);
                break;
            case "GotoEquipUp":
                Leave("HeroEquipBagUI");
                break;
            case "FriendUI":
                Leave("FriendUI");
                break;
        }
    }

    private static void AskForHeroes(string name, UIBase window)
    {
        if (!UGUI_HeroUIBase.enterWithoutSpecifyCard && UGUI_HeroUIBase.enterWithSpecifyCardIndex == -1)
            UGUI_HeroUIBase.GetAllCards();
    }

    private void Leave(string window, UIManager.PUILoaded? callback = null)
    {
        UIManager.Instance.OpenUIAsync(window, callback);
        UIManager.Instance.CloseUI(Object.Name);
    }
}
