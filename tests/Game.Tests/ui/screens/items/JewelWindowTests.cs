/*
 * Plays the jewel window as a user would and compares it with the state of the world behind it.
 * Tell gives the world commands such as grants, Ask reads its state, and game clicks, drags and
 * waits for texts or conditions. What is granted reaches the client's bag only after a reload, so
 * Open calls Refresh before it opens the window. Place, Slot and Bag find cells by the number that
 * is their object name. Since answers come later, the tests wait with Until before they look at a
 * result.
 */
using System.Numerics;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>How heroes get their jewels and how these grow, against the world.</summary>
public sealed class JewelWindowTests : WindowTests
{
    public JewelWindowTests()
    {
        // The player's level is high enough, but the heroes stay at 49, one short of the 50 that
        // the advanced group asks for.
        Tell("level 60");
        game.Change("Ann", static state => state.Cards.ForEach(static c => c.Level = 49));
    }

    private static UGUI_JewelUI? Window => UIManager.Instance.getUI<UGUI_JewelUI>("JewelUI");

    /// <summary>
    /// The list is copied inside Ask, so the test holds a snapshot and must ask again after each
    /// change.
    /// </summary>
    private List<SetJewel> Worn => Ask(static me => me.State.Jewels.ToList());

    [Fact]
    public void JewelsAreDraggedIntoSlotsAndBack()
    {
        Tell("grant 8,14,13,1;8,15,63,1;8,15,73,1");
        Open();
        game.Click("advanced");
        game.Click("0");
        game.UntilText("Unlock at Lv.50");
        game.Click("basic");
        game.Click("0");
        game.UntilText("1/1");
        Drag(Bag(1), Slot(0));
        // The world and the window are both awaited, since the cell shows the jewel only after the
        // answer.
        game.Until(() => Worn.Count == 1 && Slot(0).Jewel is not null);
        Assert.True(Slot(0).mShine!.IsActive);
        game.UntilText("Vemt: +");
        Assert.DoesNotContain("Vemt", UIManager.Instance.getUI("NoticeUI")!.Object.GetInChildren<Label>().First().Text);
        // The bag has closed up to two jewels by now. The one at 1 is refused beside the jewel
        // already worn, and the one at 0 is accepted.
        Drag(Bag(1), Slot(1));
        game.UntilText("only be inlaid with one");
        Drag(Bag(0), Slot(1));
        game.Until(() => Worn.Count == 2 && Slot(1).Jewel is not null);
        // Dropping one slot on another must leave a jewel in slot 1, because the next drag takes
        // it from there.
        Drag(Slot(1), Slot(0));
        Drag(Slot(1), Bag(0));
        game.Until(() => Worn.Count == 1 && Slot(1).Jewel is null);
        Drag(Bag(0), Slot(2));
        game.Until(() => Worn.Count == 2 && Slot(2).Jewel is not null);
        game.Click("remove");
        game.UntilText("Do you want to remove all Gems?");
        game.Click("okBtn");
        game.Until(() => Worn.Count == 0);
        game.Click("exit");
        game.Click("closeButton");
        game.Until(static () => Window is null);
    }

    [Fact]
    public void AHerosGearLeadsToHisJewelsAndBack()
    {
        Refresh();
        game.Until(static () => ClientData.CardsData.Cards.Count > 1);
        // The second hero is taken, so a jewel window that fell back to the first would not show
        // the awaited name.
        var hero = ClientData.CardsData.Cards[1];
        UIManager.Instance.OpenAnew("HeroEquipsUI", arguments: new ShownHero(hero));
        game.Runtime.Advance(0.5);
        game.Click("jewels");
        game.UntilOpen("JewelUI");
        game.UntilText(hero.Name);
        game.Click("closeButton");
        game.UntilOpen("HeroEquipsUI");
        Assert.Null(Window);
    }

    [Fact]
    public void AWornJewelGrowsForWhatItsPageSays()
    {
        Tell("grant 8,14,13,1;26,11");
        Open();
        Window!.onClickEquipGem(ClientData.BagData.jewelsList[0].Index, 0);
        game.Until(static () => Place(0)?.Jewel is not null);
        game.Click("0");
        // The page shows 11 essences in hand against a price of 12, so the first try to enhance
        // must fail.
        game.UntilText("11/12");
        // This answer carries the index of another item, so its price must not get onto the page.
        Window.onGetJewelEnchantInfo(new() { ItemIndex = Worn[0].Item.Index + 1, Price = 77777 });
        Assert.DoesNotContain(game.Texts, static t => t.Contains("77,777", StringComparison.Ordinal));
        game.Click("enhance");
        game.UntilText("Not enough Gem Essences.");
        Tell("grant 26,200");
        // Two quick clicks may buy only one step, which the level of 2 checked below confirms.
        game.DoubleClick("enhance");
        game.UntilText("Attack +1   Vemt: +");
        game.UntilText("level 3");

        // What became of another one is no matter of this one's page.
        game.Until(() => !Window.mGemUpgradeEffect.IsActive);
        Tell($$"""push S2C_JewelEnchant {"ItemIndex":{{Worn[0].Item.Index + 1}},"Result":0}""");
        // Gives the pushed answer time to start an effect before its absence is checked.
        game.Runtime.Advance(0.2);
        Assert.False(Window.mGemUpgradeEffect.IsActive);
        Assert.Equal(2, Worn[0].Item.EnchantLevel);
        game.Click("quick");
        game.UntilText("Upgrade");
        // Of 211 essences, 12 paid for the first step and 108 for the quick ones up to level 5,
        // which leaves 91.
        Assert.Equal((5, 211 - 120), (Worn[0].Item.EnchantLevel, Global.player!.JewelFragment));
        Tell("grant 0,100000");
        game.Click("enhance");
        game.UntilText("A new star!");
        Assert.Equal(1, Worn[0].Item.Star);
        game.Click("fine");
        game.UntilText("level 6");
    }

    [Fact]
    public void ASkillTakesAllItsJewelsAtOnceAndTheRestIsSmelted()
    {
        Tell("grant 8,14,13,1;8,14,14,1;8,14,11,1");
        Open();
        game.Click("skills");
        game.UntilText("Topaz Storm");
        Assert.False(Skill("Ruby Wrath").mBtn.IsInteractable);
        game.Click("exit");
        Tell("grant 8,14,42,1");
        game.Click("skills");
        game.UntilText("Topaz Storm");
        game.Runtime.Advance(0.4);
        Window!.onClickEquipJewelSkill(Skill("Ruby Wrath"));
        game.UntilText("Gem Skill: Ruby Wrath II");
        // Three of the four jewels are worn and Single demands that exactly one is left in the
        // bag. Which one stays behind is not laid down.
        Assert.Equal([11, 13, 14, 42], Worn.Select(static j => j.Item.ID).Append(ClientData.BagData.jewelsList.Single().ID).Order());

        game.Click("smelt");
        game.Click("quick");
        Window!.onClickSmeltSelectionQuality(1);
        game.Click("choose");
        game.UntilText("1 chosen");
        game.Runtime.Advance(0.3);
        Window!.onClickSmelt();
        game.UntilText("You get");
        // Even a double click on the confirmation may bring the 20 essences only once.
        game.DoubleClick("confirm");
        game.UntilText("Claimed");
        Assert.Equal((0, 20), (ClientData.BagData.jewelsList.Count, Global.player!.JewelFragment));

        static UGUI_JewelSkillElement Skill(string name) => Window!.mGemSkillGrid.Object.GetInChildren<UGUI_JewelSkillElement>().First(s => s.mSkillName.Text.StartsWith(name));
    }

    /// <summary>
    /// Gives null while the numbered cell is not there yet, which Open uses to wait for the
    /// window's content.
    /// </summary>
    private static UGUI_JewelGemElement? Place(int slot) => Window!.mMainGemElement.Parent!.Child($"{slot}")?.Get<UGUI_JewelGemElement>();

    private static UGUI_JewelGemDragElement Slot(int index) => Window!.mCurGemElement.Parent!.Child($"{index}")!.Get<UGUI_JewelGemDragElement>()!;

    private static UGUI_JewelGemDragElement Bag(int index) => Window!.mBagGemElement.Parent!.Child($"{index}")!.Get<UGUI_JewelGemDragElement>()!;

    private void Drag(UGUI_JewelGemDragElement from, UGUI_JewelGemDragElement to)
    {
        // Lets running movements end, so that the middles measured next are still right when the
        // pointer gets there.
        game.Runtime.Advance(0.4);
        var (start, end) = (MiddleOf(from), MiddleOf(to));
        game.Press(start.X, start.Y);
        // The pointer passes the halfway point before the target, so the cell sees a movement and
        // not just a jump. From 0,0 to 100,40 it stops at 50,20.
        game.Move((start.X + end.X) / 2, (start.Y + end.Y) / 2);
        game.Move(end.X, end.Y);
        game.Release(end.X, end.Y);
        game.Runtime.Advance(0.1);

        static Vector2 MiddleOf(Component cell) => cell.Get<Rect>()!.PointToCanvas(cell.Get<Rect>()!.Area.Center);
    }

    /// <summary>Lets the game know what the test has changed in the world.</summary>
    private void Refresh()
    {
        ClientData.BagData.UpdateAllItems();
        ClientData.CardsData.getCards(true);
        // Both reloads run on their own, so the test goes on only when the bag and the cards have
        // both arrived.
        game.Until(static () => ClientData.BagData.IsAllDataUpdated() && !ClientData.CardsData.IsLoading());
    }

    private void Open()
    {
        Refresh();
        UIManager.Instance.OpenUIAsync("JewelUI");
        // OpenUIAsync can return before the cells exist, so the first place is awaited.
        game.Until(static () => Place(0) is not null);
    }
}
