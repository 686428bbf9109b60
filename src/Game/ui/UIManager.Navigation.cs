using ClientCore;

namespace Game;

public sealed partial class UIManager
{
    /// <summary>Leads to the stage where something is to be had, and remembers the hero window to come back to.</summary>
    public void JumpToDungeonByID(int dungeonID)
    {
        var dungeon = DungeonSet.Instance.getDungeon(dungeonID);
        if (dungeon.ID < 0)
        {
            Message.Instance.sendNotice("The dungeon does not exist.");
            return;
        }

        if (dungeon.DungeonType == Dungeon.Type.T_Activity)
        {
            OpenUIAsync("ActiveDungeonUI");
            return;
        }

        // The hero window of before may be closed, and nobody wants to come back to it then.
        var heroWindow = getUI(UGUI_HeroUIBase.heroUIName)?.Object.Name ?? "";
        UGUI_HeroUIBase.heroUINameBeforeEnterDungeon = heroWindow;
        if (heroWindow.Length > 0)
            LeaveHeroWindow(heroWindow);
        Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = dungeonID } });
    }

    /// <summary>Closes a hero window in a way that opens it again with the same hero and page.</summary>
    private void LeaveHeroWindow(string name)
    {
        var isOwned = UGUI_HeroDetailInfoUI.mIsHaveCard;
        getUI<UGUI_HeroDetailInfoUI>("HeroDetailInfoUI")?.KeepPage();
        CloseUI(name);

        // Left open, the places where an item is to be had would lie behind the hero on the way back.
        CloseUI("ItemMaterialUI");
        if (name == "ItemDetailUI")
            UGUI_ItemDetailUI.defaultSubIndex = 3;

        if (isOwned && UGUI_HeroUIBase.currentCard is { } card)
        {
            UGUI_HeroUIBase.enterWithSpecifyCardIndex = card.Index;
            return;
        }

        UGUI_HeroDetailInfoUI.mIsHaveCard = false;
        if (UGUI_HeroUIBase.currentHandBookCard is { } entry)
            UGUI_HeroUIBase.enterWithSpecifyCardIndex = entry.CardID;
    }
}
