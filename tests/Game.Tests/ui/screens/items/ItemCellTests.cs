/*
 * Lays out small windows from text on a GameStage, without a server, and checks what item,
 * equipment slot, mail present and dungeon drop cells show and report. The constructor opens a
 * window with one slot cell, one item cell and one drop cell, which the tests then fill through
 * Attach and empty through Clear. Tips are checked by pressing a point on the stage, reading its
 * texts and releasing again. The mail present is tried in a window of its own.
 */
using ClientCore;
using static ClientCore.Item.Type;

namespace Game.Tests;

/// <summary>The cells of items and of equipment slots.</summary>
public sealed class ItemCellTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly UGUI_EquipTipsGrid slot;
    private readonly UGUI_ItemTipsGrid item;

    public ItemCellTests()
    {
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              box slot at=-300,0 size=88,88
                UGUI_EquipTipsGrid
                use ui/cells/equip
                text bare bind=equipLevelWithoutLv
                image wear bind=canEquipImagePrompt
              use ui/cells/stack item
                hit area inset=0
              image drop at=300,0
                UGUI_ItemDungeonDropGrid
                button go
                text name size=200,30 bind=mDungeonName
                image icon bind=mIcon
                box open bind=mWhenOpen
                box closed bind=mWhenClose
                row stars bind=mStarsGrid
                  image star bind=mStartTemplete
            """);
        var window = stage.Open<TestWindow>("BagUI").Object;
        slot = window.Find("slot")!.Get<UGUI_EquipTipsGrid>()!;
        item = window.Find("item")!.Get<UGUI_ItemTipsGrid>()!;
        // Tips are switched on for the test that holds the cell down.
        item.needShowTips = true;
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, true, true, false)]
    [InlineData(false, true, false, true)]
    [InlineData(false, false, false, false)]
    public void ASlotTellsWhatCanBeDone(bool isWorn, bool canEquip, bool canGrow, bool canWear)
    {
        // Growing goes with being worn, and wearing needs a piece that is not worn and has
        // CanEquip set. So true, true gives growth only, and false, true gives wearing only.
        slot.Attach(new Card.EquipInfo { Equiped = isWorn, CanEquip = canEquip, item = new Item(T_MainWeapon, 1001004, 1, 5, 0, 1, 0, 0, -1, false) });
        Assert.Equal((canGrow, canWear), (slot.CanLevelUp, slot.CanEquip));
        Assert.Equal((canGrow, canWear), (slot.canLevelUpImagePrompt!.IsActive, slot.canEquipImagePrompt!.IsActive));
        // A piece that is not worn hides its bare level and draws its icon with a special look.
        Assert.Equal((isWorn, isWorn), (slot.equipLevelWithoutLv!.Object.IsActive, slot.mIcon!.Look is null));
        // This overload takes type, ID and a bare level text, and the cell puts "Lv." before it.
        slot.Attach(T_Shoe, 4001001, "12");
        Assert.Equal((T_Shoe, 4001001, "Lv.12"), (slot.ItemType, slot.ItemID, slot.equipLevel!.Text));
        slot.Clear();
        Assert.Equal((T_Unknown, -1), (slot.ItemType, slot.ItemID));
    }

    [Fact]
    public void AnItemTellsMoreWhileItIsHeld()
    {
        item.Attach(T_Fragment, TestTables.HeroShard, 7);
        item.SetItemNumber("3/10");
        // The text "3/10" is for display only: ItemNum stays 0, while the 7 given to Attach is the
        // index.
        Assert.Equal((T_Fragment, TestTables.HeroShard, 7, 0), (item.ItemType, item.ItemID, item.ItemIndex, item.ItemNum));
        Assert.Equal(("HeadIcon/1021", true), (item.mIcon!.OverridePicture?.Path, item.mFragment!.Object.IsActive));
        stage.Look();
        stage.Press(0, 20);
        Assert.Contains("Ten of them call her.", stage.Texts);
        stage.Runtime.Advance(0.5);
        stage.Release(0, 20);
        Assert.DoesNotContain("Ten of them call her.", stage.Texts);
        item.Clear();
        // Clear resets the type and the ID but keeps the index, so the cell still knows its place.
        Assert.Equal((T_Unknown, -1, 7), (item.ItemType, item.ItemID, item.ItemIndex));
    }

    [Fact]
    public void APresentOfALetterTellsMoreWhileItIsHeld()
    {
        stage.Add("MailUI", """
            window MailUI
              TestWindow
              image cell size=88,88
                mailRewardTips
                text number size=80,20 bind=mNumber
                image piece bind=mFragment
                panel tips size=289,156 active=no bind=mDetailPanel
                  box item bind=mTipsShowItem
                    UGUI_BaseTipsGrid
                    image icon bind=mIcon
                  text name size=200,30 bind=mTipItemName
                  text words size=250,60 bind=mDescripText
            """);
        var present = stage.Open<TestWindow>("MailUI").Object.Child("cell")!.Get<mailRewardTips>()!;
        present.Attach(T_Fragment, TestTables.HeroShard, 5, 0, 150, 0);
        Assert.Equal((T_Fragment, TestTables.HeroShard, "5"), (present.ItemType, present.ItemID, present.mNumber!.Text));
        stage.Press(0, 0);
        // The texts are joined with blanks because a wrapped description can be spread over
        // several of them.
        Assert.Contains("Ten of them call her.", string.Join(' ', stage.Texts));
        stage.Release(0, 0);
        Assert.DoesNotContain("Ten of them call her.", string.Join(' ', stage.Texts));
    }

    [Fact]
    public void AStageThatDropsSomethingShowsItsStars()
    {
        var drop = UIManager.Instance.getUI("BagUI")!.Object.Find("drop")!.Get<UGUI_ItemDungeonDropGrid>()!;
        drop.Attach(new LootDungeon { DungeonID = 1001001, Opened = true, Star = 3 });
        Assert.Equal((3, true, "The Broken Gate"), (Stars(), drop.mButton.IsInteractable, drop.mDungeonName!.Text));
        // A dungeon with neither Opened nor Star set must undo what the first Attach left: no
        // stars, a dead button and the closed box.
        drop.Attach(new LootDungeon { DungeonID = 1001001 });
        Assert.Equal((0, false, true), (Stars(), drop.mButton.IsInteractable, drop.mWhenClose.IsActive));
        // A count of 8 leaves no star active, where 3 gave three.
        drop.SetSrars(8);
        Assert.Equal(0, Stars());

        // Counts active children only, since hidden stars may remain in the row.
        int Stars() => drop.mStarsGrid!.Object.Children.Count(static c => c.IsActive);
    }
}
