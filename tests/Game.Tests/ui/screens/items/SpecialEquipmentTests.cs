/*
 * Checks the windows of hero-bound pieces and of the equipment masters against the world. The
 * tests grant pieces and ore, or write gear straight into the world's state, then open windows and
 * follow them by clicks and awaited texts. Prices are read as "owned/needed", so "20/3" tells both
 * the stock and which page is shown. Several tests leave a window for another and come back, which
 * must restore the right window with fresh numbers. Answers meant for another piece or hero are
 * passed in directly to see that they are ignored.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>The pieces that belong to one hero each, and the masters of all that a hero wears, against the world.</summary>
public sealed class SpecialEquipmentTests : WindowTests
{
    /// <summary>
    /// Pays for quality as well as for stars, so both draw on the same stock.
    /// </summary>
    private const int RedOre = 1001012;

    public SpecialEquipmentTests()
    {
        Tell("level 60", "grant 0,500000");
        game.Change("Ann", static state => state.Cards.ForEach(static c => c.Level = 60));
    }

    /// <summary>
    /// The first card's ID. Adding 800,000 to it gives the ID of that hero's own piece.
    /// </summary>
    private static int Hero => ClientData.CardsData.Cards[0].ID;

    [Fact]
    public void APieceGrowsOnceForEachPrice()
    {
        Tell($"grant 32,{Hero + 800_000};8,5,{RedOre},20;8,5,103064,2");
        Open("SpecialBagUI");
        game.Click("upgrade");
        game.UntilOpen("SpecialItemUI");
        game.UntilText("HP: 700");
        game.UntilText("20/3");
        game.Runtime.Advance(0.4);
        // A double click must buy one step only: 20 ore less 3 leaves 17, the next step costs 4,
        // and HP goes from 700 by 350 to 1050.
        game.DoubleClick("upgrade");
        game.UntilText("HP +350   Attack +24");
        game.UntilText("HP: 1050");
        game.UntilText("17/4");
        // The answer is valid but names the second hero's piece, so the open page must not take
        // its numbers.
        UIManager.Instance.getUI<UGUI_SpecialItemUI>("SpecialItemUI")!.onGetSpecialEquipmentUpgradeQualityInfo(
            new() { Valid = true, Obtained = true, ItemID = ClientData.CardsData.Cards[1].ID + 800_000, OldAttributes = new() { [MagicAttribute.MA_Life] = 77777 } });
        Assert.DoesNotContain("HP: 77777", game.Texts);
        Assert.Equal((1, 0, 17), Piece());

        game.Click("starTab");
        game.UntilText("Two skills come with it.");
        game.Runtime.Advance(0.4);
        // The first star costs 10 of the 17 ore, again only once. The 7 left fall short of the
        // next price of 15, so the click after it is refused.
        game.DoubleClick("rise");
        game.UntilText("7/15");
        Assert.Equal((1, 1, 7), Piece());
        game.Runtime.Advance(0.4);
        game.Click("rise");
        game.UntilText("Not enough materials.");
        game.Click("closeButton");
        game.UntilOpen("SpecialBagUI");

        (int, int, int) Piece() => Ask(static me =>
        {
            var state = me.State;
            // Single fails if the hero's piece were there twice, and the ore is summed because it
            // may lie in several stacks.
            var piece = state.SpecialGear.Values.Single();
            return (piece.Quality, piece.Star, state.Items.Where(static i => i.ID == RedOre).Sum(static i => i.Num));
        });
    }

    [Fact]
    public void AMissingPieceTellsWhereItIsToBeHad()
    {
        Open("SpecialBagUI");
        game.UntilText("Not yet obtained");
        game.Click("loot");
        game.UntilOpen("ItemMaterialUI");
        game.UntilText("Draw card");
        game.Click("closeBtn");
        game.UntilOpen("SpecialBagUI");
    }

    [Theory]
    [InlineData("SpecialBagUI", "Not yet obtained")]
    [InlineData("SpecialItemUI", "0/3")]
    [InlineData("FormationMainUI", null)]
    public void AWindowMakesWayForTheDrawAndKnowsWhatItBrought(string window, string? lack)
    {
        var piece = Hero + 800_000;
        // The item window needs a piece that is owned and must be told which one. What it lacks is
        // ore, whereas the bag window lacks the piece itself.
        if (window == "SpecialItemUI")
        {
            Tell($"grant 32,{piece}");
            UIManager.Instance.Open(new UGUI_SpecialItemUI.Arguments { curSelectItemID = piece });
        }

        Open(window);
        // The bag window makes its own choice of piece, so the test follows that choice instead of
        // taking the first hero's.
        var shown = window == "SpecialBagUI" ? UGUI_SpecialBagUI.curSelectID : piece;
        Assert.True(lack is null || game.Texts.Contains(lack));
        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentSpecialEquipID = shown });
        game.UntilText("Draw card");
        UIManager.Instance.getUI("ItemMaterialUI")!.Object.GetInChildren<UGUI_HeroFragmentSourceGridInfo>()
            .First(static row => row.otherType == UGUI_HeroFragmentSourceGridInfo.OtherType.OT_LootCardDraw).GotoDungeon();
        game.UntilOpen("CardDrawUI");
        // The window must really be gone during the draw, or finding it afterwards would prove
        // nothing about its return.
        Assert.Null(UIManager.Instance.getUI(window));

        // The grant comes while the window is closed, so the new text can appear only if the
        // window reads its data afresh on return.
        Tell(window == "SpecialItemUI" ? $"grant 8,5,{RedOre},20" : $"grant 32,{shown}");
        game.Click("Back-Button");
        game.UntilOpen(window);
        // The formation window has no such text, so for it the return alone is checked.
        if (lack is not null)
            game.UntilText(window == "SpecialItemUI" ? "20/3" : "Upgrade");
    }

    [Fact]
    public void BackFromAShopTheStarsAreStillShown()
    {
        Tell($"grant 32,{Hero + 800_000}");
        Open("SpecialBagUI");
        game.Click("upgrade");
        game.Click("starTab");
        game.UntilText("0/10");
        UGUI_Utility.GotoDungeonByName("ShopUI", BulidNameType.none, true);
        game.UntilOpen("ShopUI");
        Tell($"grant 8,5,{RedOre},20");
        game.Click("closeButton");
        // The price of 10 belongs to the stars. Had the window come back on its quality page, it
        // would read "20/3".
        game.UntilText("20/10");

        // The next piece begins with its quality again.
        game.Click("closeButton");
        game.UntilOpen("SpecialBagUI");
        game.Click("upgrade");
        game.UntilText("20/3");
    }

    [Fact]
    public void AMasterShowsWhatThePiecesLackAndLeadsThere()
    {
        game.Change("Ann", static state =>
        {
            // Slots 0 to 3 get pieces enhanced to 12 and refined to 1. The ID follows from the
            // slot, so slot 2 gives 3001003, and the counter is raised first so that each item has
            // an index of its own.
            foreach (var slot in state.Cards[0].Equipments.Values.Where(static s => s.SlotIndex < 4))
                slot.item = new Item((Item.Type)slot.SlotIndex, 1_000_000 * slot.SlotIndex + 1001003, 1, ++state.LastItemIndex, 0, 12, 1, 0, 0, false);
        });
        ClientData.CardsData.getCards(true);
        game.Until(static () => !ClientData.CardsData.IsLoading());
        UIManager.Instance.OpenUIAsync("FormationMainUI");
        // The index is -1 until a hero is chosen, and the masters need one.
        game.Until(static () => UGUI_FormationMainUI.mCurrentCardIndex != -1);
        game.Runtime.Advance(0.5);
        game.Click("masters");
        game.UntilOpen("MasterUI");
        game.UntilText("Enhance Master Lv.2");
        game.UntilText("12/20");
        // This answer is for the card with the next index, so its 77 must not replace the 20 on
        // the page.
        UIManager.Instance.getUI<UGUI_MasterUI>("MasterUI")!.onGetEquipMasterInfo(UGUI_FormationMainUI.mCurrentCardIndex + 1, [new() { Value = 77 }]);
        Assert.DoesNotContain("12/77", game.Texts);
        game.Click("refine");
        game.UntilText("Refine a completed equipment set to Lv.3 to unlock.");
        game.UntilText("Press equipment to go to Enhance.");
        game.Click("2");
        game.UntilOpen("ItemDetailUI");
        game.UntilText("Fine Mail");
        game.UntilText("Current Level: 12/120");
        game.Click("unequip");
        game.UntilOpen("MasterUI");
        // Gives the window time to show slot 2 as empty. A click there must then lead nowhere.
        game.Runtime.Advance(1);
        game.Click("2");
        Assert.Null(UIManager.Instance.getUI("ItemDetailUI"));
    }

    [Theory]
    [InlineData("refine", "1", "Press a stone, or hold it")]
    [InlineData("cellEnhance", "4", "Press a place to choose what the cell is fed")]
    [InlineData("cellRefine", "5", "Refine Level: 9")]
    public void EachMasterLeadsToWhereItsPiecesGrow(string master, string piece, string page)
    {
        Tell("level 60");
        game.Change("Ann", static state =>
        {
            foreach (var slot in state.Cards[0].Equipments.Values)
            {
                // Slots from 4 on take a T_Halidom with one fixed ID, while lower ones take gear
                // by slot number. All are at 12 and 9, and the 9 is what "Refine Level: 9" shows.
                var (type, id) = slot.SlotIndex < 4 ? ((Item.Type)slot.SlotIndex, 1_000_000 * slot.SlotIndex + 1001003) : (Item.Type.T_Halidom, 6001000);
                (slot.Equiped, slot.item) = (true, new Item(type, id, 1, ++state.LastItemIndex, 0, 12, 9, 0, 0, false));
            }
        });
        UIManager.Instance.OpenUIAsync("FormationMainUI");
        game.Until(static () => UGUI_FormationMainUI.mCurrentCardIndex != -1);
        game.Click("masters");
        game.Click(master);
        game.Click(piece);
        game.UntilOpen("ItemDetailUI");
        game.UntilText(page);
    }

    private void Open(string window)
    {
        UIManager.Instance.OpenUIAsync(window);
        game.UntilOpen(window);
        game.Runtime.Advance(0.5);
    }
}
