using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>A place where an item is to be had. Pages of stars use it as a line of what a star brings.</summary>
public sealed partial class UGUI_HeroFragmentSourceGridInfo : Component
{
    private const int HighestVipLevel = 15;

    private static readonly Dictionary<OtherType, (ESystemOnOffType? System, string Window)> places = new()
    {
        [OtherType.OT_LootCardDraw] = (null, "CardDrawUI"),
        [OtherType.OT_LootEquipDraw] = (ESystemOnOffType.SOFT_EquipCardDraw, "ItemDrawUI"),
        [OtherType.OT_LootPillage] = (ESystemOnOffType.SOFT_Pillage, "MineUIEx"),
        [OtherType.OT_LootMine] = (ESystemOnOffType.SOFT_Mine, "MineUI"),
        [OtherType.OT_Arena] = (ESystemOnOffType.SOFT_Arena, "ArenaUI"),
        [OtherType.OT_Endless] = (ESystemOnOffType.SOFT_EndlessTower, "OstrevandCrusadeUI"),
        [OtherType.OT_Guild] = (ESystemOnOffType.SOFT_Guild, "GuildUI"),
        [OtherType.OT_NormalShop] = (ESystemOnOffType.SOFT_Shop, "ShopUI"),
        [OtherType.OT_OstrevandCrudateShop] = (ESystemOnOffType.SOFT_EndlessTower, "OstrevandCrusadeUI"),
        [OtherType.OT_Privilege] = (null, "VIPUI"),
        [OtherType.OT_HolloksExpulsion] = (ESystemOnOffType.SOFT_HolloksExpulsion, "HolloksExpulsionUI"),
        [OtherType.OT_SummitArena] = (ESystemOnOffType.SOFT_SummitArena, "FeedingGroundBattleUI"),
    };

    public Image? headIcon;
    public Label? name;
    public Label? state;
    public Image? mOtherIcon;
    public Label? mOtherName;
    public Label? openLevelDescription;
    public Label? mStarNum;

    /// <summary>What is shown of a stage, and of any other place.</summary>
    public SceneObject? dungeon;
    public SceneObject? other;
    public Button? gotoDungeon;

    /// <summary>Words in place of somewhere to go.</summary>
    public Label? signIn;

    /// <summary>Cover a place that is still closed.</summary>
    public SceneObject? disable;
    public SceneObject? otherDisable;

    public int dungeonID { get; private set; }

    public bool dungeonIsOpen { get; private set; }

    /// <summary>The row shows another place than a stage.</summary>
    public bool isSpecialLoot { get; private set; }

    /// <summary>None for a stage.</summary>
    public OtherType otherType { get; private set; } = OtherType.None;

    /// <summary>The player's level that opens a place; −1 for one that is always open.</summary>
    public static int GetOtherTypeOpenLevel(OtherType type) =>
        places.GetValueOrDefault(type).System is { } system ? SystemsOnOff.Instance.GetSystemOpenLevel(system) : -1;

    /// <summary>Shows a stage; nothing for an unknown one.</summary>
    public void Attach(LootDungeon loot)
    {
        var stage = DungeonSet.Instance.getDungeon(loot.DungeonID);
        if (stage.ID == -1)
            return;
        (dungeonID, dungeonIsOpen, isSpecialLoot, otherType) = (stage.ID, loot.Opened, false, OtherType.None);
        headIcon.Show($"{Global.HeroIconResourceDirectoryPrefix}/{stage.DungeonIcon}");
        name.Show(stage.Name + stage.DungeonType switch
        {
            Dungeon.Type.T_Normal => "\nNormal",
            Dungeon.Type.T_Hero => "\nHard",
            _ => "",
        });
        ShowPart(dungeon, other, headIcon, disable, loot.Opened);
    }

    /// <summary>Shows any other place.</summary>
    public void Attach(string text, string icon, OtherType type)
    {
        (isSpecialLoot, otherType) = (true, type);
        mOtherIcon.Show($"AchieveIcon/{icon}");
        mOtherName.Show(text);
        var level = GetOtherTypeOpenLevel(type);
        var isOpen = Global.player?.Level >= level;
        openLevelDescription.Show(isOpen ? "" : $"Unlock at Lv.{level}");
        ShowPart(other, dungeon, mOtherIcon, otherDisable, isOpen);
        gotoDungeon.SetActive(places.TryGetValue(type, out var place) && UIManager.Instance.IsBuilt(place.Window));
    }

    /// <summary>Tells how the shown hero is to be had, or that nothing more is needed for them; nothing for a hero without such words.</summary>
    public void Attach(SpecialType type)
    {
        if (TextOf(type) is not { Length: > 0 } text)
            return;
        signIn.SetActive(true);
        signIn.Show(text);
        dungeon?.SetActive(false);
        other?.SetActive(false);
        gotoDungeon.SetActive(false);
    }

    public void GotoDungeon()
    {
        if (!isSpecialLoot)
        {
            if (dungeonIsOpen)
                UIManager.Instance.JumpToDungeonByID(dungeonID);
            else
                Message.Instance.SendMessageBoxNotice("This dungeon is locked");
            return;
        }

        if (!places.TryGetValue(otherType, out var place))
            return;
        UGUI_Utility.GotoDungeonByName(place.Window, BulidNameType.none, true, otherType switch
        {
            OtherType.OT_Guild => new UGUI_GuildUI.Arguments { isOpenShopDirect = true },
            OtherType.OT_OstrevandCrudateShop => new UGUI_OstrevandCrusadeUI.Arguments { isOpenShopDirect = true },
            OtherType.OT_Privilege => new UGUI_VIPUI.Arguments { currentLevelIndex = HighestVipLevel },
            _ => null,
        });
    }

    /// <summary>What can be said of the hero whom the hero windows show.</summary>
    internal static string TextOf(SpecialType type)
    {
        if (type == SpecialType.Max)
            return "This hero has reached the highest star level.";
        var hero = UGUI_HeroDetailInfoUI.mIsHaveCard ? UGUI_HeroUIBase.currentCard?.ID : UGUI_HeroUIBase.currentHandBookCard?.CardID;
        return type == SpecialType.Card && CardsOutputSet.Instance.GetCardOutput(hero ?? -1).AcquiringWay is { Length: > 0 } way ? $"Obtain shards by {way}" : "";
    }

    private void ShowPart(SceneObject? shown, SceneObject? hidden, Image? icon, SceneObject? cover, bool isOpen)
    {
        shown?.SetActive(true);
        signIn.SetActive(false);
        hidden?.SetActive(false);
        cover?.SetActive(!isOpen);
        icon?.Look = isOpen ? null : Looks.Grey;
        gotoDungeon?.IsInteractable = isOpen;
    }
}
