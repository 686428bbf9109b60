/*
 * Plays the artifact window against a running world: feeding, refining, sorting and choosing a
 * light. Tell sends commands to the world and Ask runs code on its state, while the clicks and
 * texts go through the client's windows. Open grants items, refreshes the client's data and only
 * then opens HeroHalidomUI. Expected results are compared on both sides, since a right text alone
 * would not show that the world changed.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>How artifacts are fed, refined and made to shine, against the world.</summary>
public sealed class ArtifactWindowTests : WindowTests
{
    private const int Storms = 6003000;
    private const int Wrath = 6001000;

    public ArtifactWindowTests()
    {
        Tell("level 60", "grant 0,500000");
    }

    /// <summary>
    /// Looked up afresh at each use, and only valid while HeroHalidomUI is open; the light test
    /// works in ItemDetailUI and fetches its pages from there.
    /// </summary>
    private static GrowthPages Pages => UIManager.Instance.getUI("HeroHalidomUI")!.Get<GrowthPages>()!;

    private static UGUI_ArtifactStrength Feeding => Pages.Page<UGUI_ArtifactStrength>();

    [Fact]
    public void WhatTheFoodBringsIsToldBeforeItIsEaten()
    {
        Open($"8,4,{Wrath},1;8,4,8001009,3;8,4,6002000,1");
        Choose(Wrath);
        game.Click("feed");
        game.UntilText("You have not added any enhancement materials.");
        game.Runtime.Advance(0.4);

        // The precious one stays where it is.
        game.Click("auto");
        // Three pieces of 8001009 bring 4,500, or 1,500 each, against the 400 needed for the next
        // level.
        game.UntilText("4,500/400");

        // What was meant for one isn't fed to another.
        Choose(6002000);
        Assert.DoesNotContain(Feeding.mMaterials, static place => place.Item is not null);
        Choose(Wrath);
        game.Runtime.Advance(0.4);
        game.Click("auto");
        game.UntilText("4,500/400");
        Assert.Equal("Lv: 1 <color=#7FFD4D>+5</color>", Feeding.mLevel.Text);
        // Kept now because the text changes once the artifact has been fed.
        var promised = Feeding.mAttri[0].Text;
        // The second click must not feed again: 4,500 experience pays for five levels costing
        // 4,000 in all, leaving 500 of the next 1,400.
        game.DoubleClick("feed");
        game.UntilText("Enhanced!   Attack +");
        game.UntilText("500/1,400");
        Assert.Equal(6, Owned(Wrath).EnchantLevel);
        // 80 is the attack before feeding, so the difference is the real gain. The closing bracket
        // ends the number, so +12 can't pass for +123.
        Assert.Contains($"+{Owned(Wrath).Attributes[MagicAttribute.MA_Attack] - 80}<", promised);

        // What it has already counts, and what is said of another one doesn't.
        Tell("grant 8,4,8001008,3");
        // A reply about item 9999 arrives while Wrath is chosen, and its 7/8 must not enter the
        // preview.
        game.Hear("""S2C_GetHalidomEnchantInfo {"Info":{"ItemIndex":9999,"CurExperience":7,"MaxExperience":8}}""");
        game.Until(static () => ClientData.BagData.halidomList.Exists(static i => i.ID == 8001008));
        game.Click("auto");
        // The 500 left over counts, so the new food needs to bring only 900 more for level 7.
        Assert.Equal("Lv: 6 <color=#7FFD4D>+1</color>", Feeding.mLevel.Text);
        game.Runtime.Advance(0.4);
        game.Click("feed");
        game.UntilText("Lv: 7");

        game.Runtime.Advance(0.4);
        game.Click("food");
        game.UntilText("What shall the cell be fed?");
        Pick();
        game.Click("confirm");
        game.Runtime.Advance(0.4);
        game.Click("feed");
        // Food picked by hand can be a precious artifact, so a question comes first and the world
        // still holds the item while it is unanswered.
        game.UntilOpen("MessageBoxUI");
        Assert.NotNull(Owned(6002000));
    }

    [Fact]
    public void TheChoiceOfOrdersGoesByEscapeAndTheWindowStays()
    {
        Open($"8,4,{Wrath},1");
        game.Click("sort");
        game.UntilText("Quality");
        game.Runtime.Advance(0.4);
        var input = game.Runtime.Single<Input>();
        input.Press(Key.Escape);
        // A frame has to pass between press and release for the key to be noticed.
        game.Runtime.Advance();
        input.Release(Key.Escape);
        game.Until(() => !game.Texts.Contains("Quality"));
        Assert.NotNull(UIManager.Instance.getUI("HeroHalidomUI"));
    }

    [Fact]
    public void RefiningTakesWhatItSays()
    {
        // One nutrient is too few; the second grant below makes two, which is enough.
        Open($"8,4,{Wrath},1;8,5,30040,1");
        game.Click("refine");
        game.UntilText("Refine Level: 0");
        Assert.False(Pages.mHints[1].Object.IsActive);
        game.Runtime.Advance(0.4);
        game.Click("refineNow");
        game.UntilText("Cannot refine, not enough Vemt Cell Nutrients.");
        Tell("grant 8,5,30040,1");
        game.Runtime.Advance(0.4);
        // Ends at level 1, not 2, so the double click refines once.
        game.DoubleClick("refineNow");
        game.UntilText("Refine Level: 1");
        game.Hear("""S2C_GetHalidomRefiningInfo {"Info":{"ItemIndex":9999,"Gold":777}}""");
        Assert.DoesNotContain("777", game.Texts);
        Assert.Equal((1, 510000), (Owned(Wrath).RefiningLevel, Ask(static me => me.State.Player.Gold)));
    }

    [Fact]
    public void WhoHasNoneLearnsWhereTheFirstOneIs()
    {
        Open("");
        game.UntilText("Cell of Wrath");
        game.UntilText("The Salt Gate");
        Assert.True(Pages.mTabs[2].IsOn);
        Assert.Equal("", string.Concat(UIManager.Instance.getUI<UGUI_HeroHalidomUI>("HeroHalidomUI")!.equipListScroll.Cells));
    }

    [Fact]
    public void TheLightOfAWornArtifactIsChosenOnceItIsReached()
    {
        Tell($"grant 8,4,{Storms},1");
        // Ask changes the world here instead of only reading it: the hero reaches level 60, the
        // artifact refine level 3, and Dress puts it on.
        var hero = Ask(static me =>
        {
            me.State.Cards[0].Level = 60;
            me.State.Items.Find(static i => i.ID == Storms)!.RefiningLevel = 3;
            me.Feature<Wardrobe>().Dress(me.State.Cards[0]);
            return me.State.Cards[0];
        });
        // The client keeps its own data, so the changed hero must be fetched before the equipment
        // in slot 4 is read from it.
        Refresh();
        (UGUI_FormationMainUI.mCurrnetEquipSlotIndex, UGUI_FormationMainUI.mCurrentCardIndex) = (4, hero.Index);
        UIManager.Instance.Open(new UGUI_ItemDetailUI.Arguments { mCurrentEquipInfo = ClientData.CardsData.GetCardByIndex(hero.Index)!.Equipments[4].item, defaultSubIndex = 2 });
        // defaultSubIndex 2 has to land on the purify tab, and Single also fails if two tabs are
        // on.
        game.Until(static () => UIManager.Instance.getUI<UGUI_ItemDetailUI>("ItemDetailUI") is { } window && window.Get<GrowthPages>()!.mTabs.Single(static t => t.IsOn).Object.Name == "purify");
        game.Click("info");
        game.UntilText("Enhancement Level: 1");
        game.UntilText("Unlocks at Refine Level: 4");
        game.Click("light");
        game.UntilText("Dawn Halo");
        game.Runtime.Advance(0.4);
        // At refine level 3 effect6 is still locked, as it needs 5, and the stored choice must not
        // become 6; effect4 is already allowed.
        game.Click("effect6");
        game.UntilText("Unlocks at Refine Level: 5");
        Assert.NotEqual(6, Global.cardHalidomEffectDictionary.GetValueOrDefault(hero.ID));
        game.Runtime.Advance(0.4);
        game.Click("effect4");
        Assert.Equal(4, Global.cardHalidomEffectDictionary[hero.ID]);
    }

    /// <summary>
    /// Calls the window's own handler instead of clicking. First throws when no cell shows the
    /// item, and cells without one are passed over.
    /// </summary>
    private static void Choose(int id)
    {
        var window = UIManager.Instance.getUI<UGUI_HeroHalidomUI>("HeroHalidomUI")!;
        window.ClickSelectEquip(window.equipListScroll.Cells.Select(static c => c.Object.Get<UGUI_EquipGrid>()!).First(c => c.EquipInfo?.ID == id));
    }

    private static void Pick()
    {
        var page = Feeding.mSelectPageNew;
        page.onSelectJewelMater(page.mScrollRect.Cells.Select(static c => c.Object.Get<UGUI_ItemTipsGrid>()!).First());
    }

    /// <summary>
    /// An empty string grants nothing, which is how the test of a player without artifacts starts.
    /// </summary>
    private void Open(string things)
    {
        if (things.Length > 0)
            Tell($"grant {things}");
        Refresh();
        UIManager.Instance.OpenUIAsync("HeroHalidomUI");
        game.UntilOpen("HeroHalidomUI");
        game.Runtime.Advance(0.4);
    }

    /// <summary>
    /// Reads the world, not the client, and gives null despite the exclamation mark when the item
    /// is gone.
    /// </summary>
    private Item Owned(int id) => Ask(me => me.State.Items.Find(i => i.ID == id)!);

    /// <summary>
    /// Both requests are only started here; the wait holds until their data has come in.
    /// </summary>
    private void Refresh()
    {
        ClientData.BagData.UpdateAllItems();
        ClientData.CardsData.getCards(true);
        game.Until(static () => HeadlessGame.HasAllData);
    }
}
