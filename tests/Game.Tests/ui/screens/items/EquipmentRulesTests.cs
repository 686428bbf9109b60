/*
 * Checks the rules behind the equipment pages by calling them directly, without opening a window:
 * which bag piece an empty slot asks for, what counts as better, when a piece has fallen behind,
 * how attribute values become text and where an item can be had. The red dot checks depend on
 * shared static state, Global.player and ClientData.BagData, so the constructor signs in a session
 * and sets a player first, and Dispose ends that session. xUnit builds a new instance for each
 * row, so this setup runs anew every time.
 */
using ClientCore;
using static ClientCore.Item.Type;
using static ClientCore.MagicAttribute;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

/// <summary>What fits where, what is better, and how it reads.</summary>
public sealed class EquipmentRulesTests : IDisposable
{
    /// <summary>
    /// Serves both as the player's level and as the level at which SOFT_Halidom opens, so the
    /// halidom rows sit exactly on the threshold and ArtifactLevel - 1 falls just below it.
    /// </summary>
    private const int ArtifactLevel = 22;

    private readonly SessionStage game = new();

    public EquipmentRulesTests()
    {
        game.SignIn();
        Global.player = new Player { Level = ArtifactLevel };
        SystemsOnOff.Instance.OnGetInfos([new() { TypeID = ESystemOnOffType.SOFT_Halidom, OpenLevel = ArtifactLevel }], [], []);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Several rows pin a limit from both sides. Piece 6002000 is wanted in slot 4 but not in 5,
    /// where 7001000 is. Weapon 1001003 is wanted by a hero of level 15 and not by one of level 14.
    /// The halidom that is wanted at player level 22 isn't at 21.
    /// </summary>
    [Theory]
    [InlineData(2, T_Armor, 3001001, true)]
    [InlineData(2, T_Shoe, 4001001, false)]
    [InlineData(4, T_Halidom, 6002000, true)]
    [InlineData(5, T_Halidom, 6002000, false)]
    [InlineData(5, T_Halidom, 7001000, true)]
    [InlineData(4, T_Halidom, 6001002, false)]
    [InlineData(4, T_Halidom, 6002000, false, ArtifactLevel - 1)]
    [InlineData(6, T_MainWeapon, 1001001, false)]
    [InlineData(0, T_MainWeapon, 1001003, true, ArtifactLevel, 15)]
    [InlineData(0, T_MainWeapon, 1001003, false, ArtifactLevel, 14)]
    public void AnEmptySlotAsksForWhatTheBagHolds(int slot, Item.Type type, int id, bool isWanted, int level = ArtifactLevel, int heroLevel = 1)
    {
        Global.player!.Level = level;
        ClientData.BagData.equipList.Add(Piece(type, id));
        var hero = new Card { Level = heroLevel, Equipments = { [slot] = new() { CanEquip = true } } };
        Assert.Equal(isWanted, UGUI_CheckCardRedPoint.CheckHeroEquipCanEquip(hero));
        // The piece is still in the bag, so shutting the slot is the one change that can turn the
        // answer to false.
        hero.Equipments[slot].CanEquip = false;
        Assert.False(UGUI_CheckCardRedPoint.CheckHeroEquipCanEquip(hero));
        Assert.False(UGUI_CheckCardRedPoint.CheckHeroEquipCanEquip(null));
    }

    [Theory]
    [InlineData(T_MainWeapon, 1001003, T_MainWeapon, 1001003, false)]
    [InlineData(T_MainWeapon, 1001003, T_MainWeapon, 1001004, true)]
    [InlineData(T_MainWeapon, 1001003, T_SubWeapon, 2001004, false)]
    [InlineData(T_Halidom, 7001000, T_Halidom, 7002000, true)]
    [InlineData(T_Halidom, 7001000, T_Halidom, 6002000, false)]
    public void OnlyABetterPieceOfTheSameKindIsWorthAChange(Item.Type type, int worn, Item.Type otherType, int other, bool isBetter)
    {
        ClientData.BagData.equipList.Add(Piece(otherType, other));
        var hero = new Card { Equipments = { [0] = new() { item = Piece(type, worn) } } };
        Assert.Equal(isBetter, UGUI_CheckCardRedPoint.CheckHeroAllEquipCanChangeBetter(hero));
        // An Index of -1 on the worn item rules out a change, so even the rows with a better piece
        // in the bag must now answer false.
        hero.Equipments[0].item!.Index = -1;
        Assert.False(UGUI_CheckCardRedPoint.CheckHeroAllEquipCanChangeBetter(hero));
    }

    /// <summary>A few levels call nobody, so that a dot doesn't come with each level of the player.</summary>
    [Theory]
    [InlineData(T_Armor, 3001001, 1, 6, true)]
    [InlineData(T_Armor, 3001001, 1, 5, false)]
    [InlineData(T_Armor, 3001001, 12, 10, false)]
    [InlineData(T_Halidom, 7001000, 1, 40, false)]
    public void APieceThatWasForgottenAsksForTheForge(Item.Type type, int id, int level, int playerLevel, bool asks)
    {
        Global.player!.Level = playerLevel;
        var piece = Piece(type, id);
        piece.EnchantLevel = level;
        // Armor of level 1 asks at player level 6 but not at 5, so a gap of five is enough there
        // and four is not. The halidom stays quiet even with a gap of 39.
        Assert.Equal(asks, UGUI_CheckCardRedPoint.CheckOneEquipIsBehind(piece));
    }

    /// <summary>
    /// Rates are held in hundredths of a percent: 1250 reads 12.5% and 1 reads 0.01%. The same
    /// number can read differently by method, as 500 of MA_Life is +500 for a gain but +5% for a
    /// star. Leading and trailing spaces are compared too.
    /// </summary>
    [Theory]
    [InlineData(MA_Life, 500, "HP +500 ", "HP +5%", "HP: <b>500</color>")]
    [InlineData(MA_Critical, 1250, "Crit +12.5%", "Crit +12.5%", "Crit: <b>12.5%</color>")]
    [InlineData(MA_Dodge, 1, "Dodge +0.01% ", "Dodge +0.01% ", "Dodge: <b>0.01%</color>")]
    [InlineData(MA_AttackSpeed, 3, "Attack Speed +3", "Attack Speed +3", "Attack Speed: <b>3</color>")]
    [InlineData(MA_StealLife, 300, "Steal Life +3% ", "Steal Life +3% ", " +300")]
    [InlineData(MA_AttackPercent, 1000, " +1000", "+10%", " +1000")]
    public void AttributesRead(MagicAttribute attribute, int value, string gain, string star, string coloured) => Assert.Equal(
        (gain, star, coloured),
        (UGUI_HeroEquipUI.GetEquipValueStr(attribute, value), UGUI_HeroEquipUI.GetEquipStarUpAndTireValueStr(attribute, value),
            UGUI_HeroEquipUI.GetEquipValueStrByColor(attribute, value, "<b>")));

    [Theory]
    [InlineData(MA_Attack, 800, 40, "Attack: 800 <color=#af0c00>+40</color>", "40")]
    [InlineData(MA_Critical, 500, 250, "Crit: 5 <color=#af0c00>+2.5</color>", "2.5% ")]
    [InlineData(MA_CriticalEffect, 500, 250, "Crit Effect: 5% <color=#af0c00>+2.5%</color>", "2.5% ")]
    [InlineData(MA_StealLife, 0, 1250, "Steal Life: 0 <color=#af0c00>+12.5%</color>", "1250")]
    [InlineData(MA_AttackPercent, 100, 1000, "100 <color=#af0c00>+1000</color>", "10% ")]
    public void ValuesReadWithWhatWasAdded(MagicAttribute attribute, int value, int added, string text, string alone) =>
        Assert.Equal((text, alone), (UGUI_HeroEquipUI.GetEquipValueStr(attribute, value, added), UGUI_HeroEquipUI.GetEquipValueByAttr(attribute, added)));

    [Theory]
    [InlineData(MA_Life, 500, "HP: <color=#7DF03E>+500</color>")]
    [InlineData(MA_Hit, 1250, "Hit Rate: <color=#7DF03E>+12.5%</color>")]
    [InlineData(MA_StealLife, 300, "")]
    public void BonusesRead(MagicAttribute attribute, int value, string text) => Assert.Equal(text, UGUI_HeroEquipBagUI.GetEquipValueStr(attribute, value));

    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 5)]
    [InlineData(5, 10)]
    [InlineData(9, 30)]
    [InlineData(20, 150)]
    [InlineData(60, 200)]
    public void WhoHoldsAStoneSpendsMore(int seconds, int stones) => Assert.Equal(stones, UGUI_NormalRefine.PortionAfter(seconds));

    [Fact]
    public void AllPlacesOfAnItemAreListedOnce()
    {
        // Three dungeons, a shop, a mine and the limited draw come to only three names. The
        // limited draw isn't among them; it is named in the next check, once shop, mine and
        // dungeons are gone.
        var loot = new Item.AtlasLoot
        {
            ItemType = T_Fragment, ItemID = 1001006, LootShop = Shop.Type.T_Guild, LootMine = true, LootLimitDraw = true,
            LootDungeons = [new() { DungeonID = 301001 }, new() { DungeonID = 301500 }, new() { DungeonID = 1001001 }],
        };
        Assert.Equal(["Ostrevand Crusade", "Feeding Ground", "Organization Shop"], Names());
        (loot.LootShop, loot.LootMine, loot.LootDungeons) = (Shop.Type.T_Unknown, false, []);
        Assert.Equal(["Time Limited Draw"], Names());
        (loot.ItemType, loot.ItemID, loot.LootCardDraw) = (T_Halidom, 6001000, true);
        Assert.Equal(["Draw card", "Time Limited Draw"], Names());
        (loot.ItemType, loot.ItemID) = (T_Material, 1001007);
        Assert.Equal(["Feeding Ground"], Names());
        // Shoe 4001002 is sought by way of material 40010020, whereas shoe 4001001 is sought as
        // itself.
        Assert.Equal((T_Material, 40010020), SourceList.Wanted(Piece(T_Shoe, 4001002).Template));
        Assert.Equal((T_Shoe, 4001001), SourceList.Wanted(Piece(T_Shoe, 4001001).Template));

        // Reads loot afresh at each call, so the assignments between the checks take effect.
        string[] Names() => [.. SourceList.PlacesOf(loot).Select(static p => p.Name)];
    }

    private static Item Piece(Item.Type type, int id) => new(type, id, 1, id, 0, 1, 0, 0, -1, false);
}
