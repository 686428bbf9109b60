namespace Game;

// Where a lost battle leads those who want to grow.
public partial class UGUI_MainUI
{
    private const int SkillPage = 2;

    /// <param name="gotoTypeStr">What the player chose on the page of the result.</param>
    public void FightingFinishedAndOpenTatgetUI(string gotoTypeStr)
    {
        HidePanels();
        switch (gotoTypeStr)
        {
            case "GotoHeroAtlar":
                Leave("CardDrawUI");
                break;
            case "GotoSkillUp":
                LeadToHero(SkillPage);
                break;
            case "GotoHeroUp":
                LeadToHero(UGUI_HeroUIBase.defaultIndexSubSelect);
                break;
            case "GotoEquipUp":
                Leave("HeroEquipBagUI");
                break;
            case "FriendUI":
                Leave("FriendUI");
                break;
        }

        heroToGrow = -1;
    }

    /// <summary>Shows the hero whom the battle named, or else the first one.</summary>
    private void LeadToHero(int page)
    {
        UIManager.Instance.Open(new ShownHero { enterWithSpecifyCardIndex = heroToGrow, enterWithoutSpecifyCard = heroToGrow == -1, defaultIndexSubSelect = page });
        UIManager.Instance.CloseUI(Object.Name);
    }

    private void Leave(string window)
    {
        UIManager.Instance.OpenAnew(window);
        UIManager.Instance.CloseUI(Object.Name);
    }
}
