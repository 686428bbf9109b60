/*
 * Tries pieces of the interface one at a time in a signed-in session: hero shards, prompts, gear,
 * fates, rules and the map of tower floors. Some are taken from their own window, others are
 * cloned by Open from the resting pieces in the gallery. The tests call a piece's methods directly
 * or press it through the session, then read its fields, the texts on the screen or the requests
 * sent to the server.
 */
using ClientCore;
using Engine;
using Prompt = Game.UGUI_DungeonArray_PromptDialogBoxPage;

namespace Game.Tests;

/// <summary>What scripts and templates may use, and no window of the game shows by itself.</summary>
public sealed class PieceTests : IDisposable
{
    private readonly SessionStage game = new();

    public PieceTests() => game.SignIn();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// 49 of 50 shards fill 0.98, their true share. One shard would be 0.02 but shows 0.08, so a
    /// small share is drawn larger, while none at all stays 0. At 50 the bar gives way to the call.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0.08f, 0)]
    [InlineData(49, 0.98f, 0)]
    [InlineData(50, 1, 1)]
    public void ShardsFillABarUntilTheyCallTheHeroOnce(int shards, float fill, int calls)
    {
        var cell = Open<UGUI_HandBookItem>();
        cell.Attach(HandBookHero.Of(new Handbook.CardInfo { CardID = TestTables.Hero, ItemID = TestTables.HeroShard, ItemNum = 50, ItemNumOwned = shards }));
        Assert.Equal((fill, calls == 0), (cell.mProBar.FillAmount, cell.mProBarObject.IsActive));
        // Two quick clicks must still send a single request to combine the card.
        if (calls > 0)
            game.DoubleClick("call");
        game.Runtime.Advance(0.5);
        Assert.Equal(calls, game.Requests.OfType<C2S_CardCombine>().Count());
    }

    [Fact]
    public void WhatTheArenaOnlyTellsCantBeCancelled()
    {
        var page = game.Open<UGUI_ArenaUI>("ArenaUI").mPromptDialogBoxPage;
        var answers = "";
        page.ShowPromptDialogBox("You have won.", Prompt.PromptDialogType.Alone_OK, () => answers += "well", () => answers += "never");
        // A new prompt replaces the callbacks of the one before, so Cancel adds only "no" and
        // neither "well" nor "never".
        page.ShowPromptDialogBox("Again?", Prompt.PromptDialogType.OK_Cancel, () => answers += "yes", () => answers += "no");
        game.Click("Cancel");
        Assert.Equal((false, "no"), (page.Object.IsActive, answers));

        // Nobody answers what was taken back.
        page.Object.SetActive(true);
        page.ShowPromptDialogBox("Surely?", Prompt.PromptDialogType.OK_Cancel, () => answers += "never", null);
        // Clearing the callbacks also hides the page, which is why it is made active again before
        // the next prompt.
        page.ClearCallBack();
        Assert.False(page.Object.IsActive);
        page.Object.SetActive(true);
        page.ShowPromptDialogBox("Go on?", Prompt.PromptDialogType.Alone_OK, () => answers += "yes", null);
        page.onOKButtonClick();
        // The "no" comes from the first part and the "yes" from the last. The question taken back
        // has added nothing.
        Assert.Equal("noyes", answers);
    }

    [Fact]
    public void APlaceOfTheGearTellsOfItsSkillWhileItIsHeld()
    {
        var gear = game.Open<UGUI_HeroEquipUI>("HeroEquipsUI");
        gear.SetEquipSkillInfo(new() { Skills = [10010201, TestTables.Kiss] });
        game.Runtime.Advance(0.5);
        var cell = gear.canActivateSkill.Get<Rect>()!;
        // The press is aimed at the middle of the cell in canvas coordinates, so the test does not
        // depend on where the window places it.
        var middle = cell.PointToCanvas(cell.Area.Center);
        game.Press(middle.X, middle.Y);
        // The name stands once in the window itself and a second time in the tip, which goes when
        // the pointer leaves the cell.
        Assert.Equal(2, game.Texts.Count(static text => text == "Cut and Back"));
        game.Move(0, 0);
        Assert.Single(game.Texts, static text => text == "Cut and Back");
        // Info without skills must also clear what the earlier one wrote.
        gear.SetEquipSkillInfo(new());
        Assert.DoesNotContain("Cut and Back", game.Texts);
    }

    [Fact]
    public void TheButtonsForGearRestUntilTheyAreWantedAgain()
    {
        var gear = game.Open<UGUI_HeroEquipUI>("HeroEquipsUI");
        gear.SetEquipDetailPanelActive();
        Assert.Equal((true, false), (gear.equipDetailPanel.IsActive, gear.inexistentEquipPanel.IsActive));
        gear.DisableButtons();
        Assert.DoesNotContain(gear.equipDetailPanel.GetInChildren<Button>(), static button => button.IsInteractable);
        gear.RecoverButtonsState();
        Assert.DoesNotContain(gear.equipDetailPanel.GetInChildren<Button>(), static button => !button.IsInteractable);
    }

    [Fact]
    public void AFateInShortIsGreyUntilAllAreThere()
    {
        var line = Open<UGUI_HeroCombinationBrief>();
        // Values of attributes count hundredths of a percent: 750 reads as 7.5% here, and 250 as
        // 2.5% for the sword below.
        var fate = new CardRelation { Name = "Old Friends", AttrType = MagicAttribute.MA_Life, AttrMaxValue = 750, Cards = new() { [TestTables.Hero] = true } };
        line.SetCombinationInfo(fate);
        Assert.StartsWith("<color=#777777>Old Friends: Have ", line.combinatioName!.Text);
        // Owning the hero is what takes the grey away. The line reads the cards when it is set, so
        // it is set again after the change.
        ClientData.CardsData.CardsByID[TestTables.Hero] = new Card { ID = TestTables.Hero };
        line.SetCombinationInfo(fate);
        Assert.Equal("Old Friends: Have Anna to increase HP by 7.5%", line.combinatioName.Text);
        line.SetCombinationInfo(new EquipSystem.RelationInfo { Name = "Iron", ItemID = TestTables.Sword, Attributes = new() { [MagicAttribute.MA_Attack] = 250 } });
        Assert.Equal("<color=#777777>Iron: Equip Iron Sword or better: Attack +2.5%</color>", line.combinatioName.Text);
    }

    [Fact]
    public void ARuleComesFromTheTablesOrFromTheServer()
    {
        var page = Open<UGUI_RuleDescriptionPage>();
        page.Open((int)SystemExplainType.EP_MineExplo);
        Assert.Equal(SystemExplainSet.Instance.getSystemExplain((int)SystemExplainType.EP_MineExplo).RuleContent, page.mContent.Text);
        game.Click("close");
        Assert.False(page.Object.IsActive);
        // The page was just closed, so the server's text has to open it again as well as fill it.
        page.OnReciveServerData("No mining today.");
        Assert.Contains("No mining today.", game.Texts);
    }

    [Fact]
    public void ThePlacesOfFloorsAreReadOnce()
    {
        var map = new UGUI_EndlessTowerBackgroundMapManager();
        // The heading and the blank line are skipped, and floor 7, which has no x and y, gets a
        // place of zero.
        map.LoadGuideConfig("floor\tscale\tx\ty\n\n3\t0.5\t-120\t40\n7\t1");
        // A second text is ignored once places have been read, so floor 9 does not appear.
        map.LoadGuideConfig("floor\tscale\tx\ty\n9\t1\t1\t1");
        Assert.Equal([new(3, 0.5f, new(-120, 40)), new(7, 1, default)], map.mPointConfig);
    }

    /// <summary>Puts one of the resting pieces on the screen.</summary>
    private T Open<T>() where T : Component
    {
        var pieces = game.Runtime.Single<Packages>().Resource<SceneObject>("ui/gallery/pieces")!.Clone(CanvasRoot.Current.Object);
        // The pieces rest inactive, so the search has to include inactive objects, and the one
        // found is switched on afterwards.
        var piece = pieces.GetInChildren<T>(withInactive: true).First();
        piece.Object.SetActive(true);
        return piece;
    }
}
