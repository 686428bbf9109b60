/*
 * Takes one player through a table of places, cuts the connection at each and demands that the
 * open windows look the same after reconnecting as before. An entry of places brings its window
 * about through Open, OpenAlone and Press, sometimes by calling the window itself; Look then
 * writes down texts, image names and scroll positions as strings, once before the cut and once
 * after. The places share one session and run in the order of the table, so grants, equipped
 * jewels and windows that one leaves behind are there for the next. Differences are gathered and
 * reported together at the end.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>
/// Whoever loses the connection while nothing changes finds everything as he has left it: what is asked anew opens, closes, chooses and
/// scrolls nothing.
/// </summary>
public sealed class UnmovedTests : LeftOpenTests
{
    private const int Sword = 1001003;

    /// <summary>What is told of a gain is over by then.</summary>
    private const int SecondsToTell = 5;

    /// <summary>Of the challenges, those that are there in every week and those of this one.</summary>
    private const int AlwaysOpen = 601;
    private const int OfTheWeek = 602;

    /// <summary>Where players have pressed their way to.</summary>
    private static readonly (string Name, Action<UnmovedTests> Go)[] places =
    [
        ("the team against a rival for the second piece", static t =>
        {
            t.Open("HuntingUI", "6001000", "piece2", "back", "piece1", "attack");
            t.game.UntilOpen("FormationFightUI");
        }),
        ("a rival's guards", static t =>
        {
            t.Open("HuntingUI", "6001000", "piece1", "others");
            Window<UGUI_HuntingUI>().onClickTargetInfo(Window<UGUI_HuntingUI>().Object.GetInChildren<UGUI_ArenaElement>().First());
        }),
        ("the losses to plunderers", static t => t.Open("HuntingUI", "6001000", "piece1", "log")),
        ("back from the list of teams", static t =>
        {
            t.OpenAlone("PvPBattleUI", new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvEEnter });
            t.Press("teams", "PvPBGT_TeamDestoryTower");
            Window<UGUI_PvPBattleUI>().setFightHero([2], [5]);
            // Waits until the list of teams is really there, as leaving it is the point: what is
            // asked anew must not bring it back.
            t.game.UntilText("Open a team");
            Window<UGUI_PvPBattleUI>().mUGUI_PvPBattle_TeamRoomsPage.OnClickExit();
        }),
        ("back from the skills of jewels", static t =>
        {
            t.Open("JewelUI", "preview");
            Window<UGUI_JewelUI>().onClickCloseGemSkillPage();
        }),
        ("back from a jewel that has grown until it needs a star", static t =>
        {
            t.Open("JewelUI");
            var jewels = Window<UGUI_JewelUI>();
            // Needs a jewel in the bag, as an empty list would throw here.
            jewels.onClickEquipGem(ClientData.BagData.jewelsList[0].Index, 0);
            t.game.Runtime.Advance(0.5);
            t.Press("0", "quick");
            t.game.UntilText("Upgrade");
            jewels.closeGemTips();
            // Notes of the gain have to be gone before the first look, or their fading would count
            // as a change.
            t.game.Runtime.Advance(SecondsToTell);
        }),
        ("a hero's skills", static t =>
        {
            t.OpenAlone("HeroDetailInfoUI", new ShownHero(ClientData.CardsData.Cards[0]));
            t.Press("skill");
        }),
        ("three of an article", static t =>
        {
            t.Open("OstrevandCrusadeShopUI");
            var shop = Window<UGUI_OstrevandCrusadeShopUI>().mShop.Model;
            // The buttons of articles are named by position, so the first one without a lock is
            // pressed; two presses of "more" then raise the number from one to three.
            t.Press($"{shop.Shown.First(entry => shop.LockOf(entry.Article) is null).Position}", "more", "more");
        }),
        ("the heroes and the collection", static t =>
        {
            t.Open("HeroListingUI");
            // The list is still being filled while isDefiningCards is set, and a look taken then
            // would differ from a later one by itself.
            t.game.Until(static () => !UGUI_HeroListingUI.isDefiningCards);
        }),
        ("heroes for the main team", static t => t.Open("HeroSetFormationUI")),
        ("heroes for a defence", static t => t.OpenAlone("DungeonArrayUI", new UGUI_DungeonArrayUI.Arguments { Errand = new MineDefenceErrand() })),
        ("heroes for the summit", static t => t.Open("FeedingGroundSetTeamUI")),
        ("attackers for the summit", static t => t.Open("FeedingGroundSetTeamUI", "type2")),
        ("where a sword is found", static t => t.OpenAlone("ItemMaterialUI", new UGUI_ItemMaterialUI.Arguments
        {
            mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(0, Sword),
        })),
        ("where a shard of the bag is found", static t =>
        {
            t.game.Ask(static w => w.Commands.Run($"grant 8,5,{Sword * 10},1"));
            // The grant happens in the world and reaches the client's bag only later; the window
            // is opened once the shard, numbered ten times its sword, has been counted there.
            t.game.Until(static () => ClientData.BagData.GetEquipFragmentCombineNumber(Sword * 10) > 0);
            t.OpenAlone("ItemMaterialUI", new UGUI_ItemMaterialUI.Arguments { mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_Material, Sword * 10) });
        }),
        ("the first event", static t => t.Open("ActivityUI")),
        ("gift codes", static t =>
        {
            t.Open("ActivityUI");
            Window<UGUI_ActivityUI>().ClickSelectKeyActivity();
        }),
        ("the store", static t => t.Open("VIPUI")),
        ("the VIP levels", static t => t.Open("VIPUI", "privilege")),
        ("the second hero of the VIP draw", static t => t.Open("CardDrawVIPUI", "next")),
        ("the second group of challenges", static t =>
        {
            t.Open("ChallengeDungeonUI");
            // Asks for the other group just before the week's is chosen, so that the group asked
            // for here is not the one the player ends on.
            GameUpdate.Instance.Client!.getChallengeDungeonGroup(AlwaysOpen);
            t.Press("others", $"{OfTheWeek}");
        }),
        ("the fallen of the crusade, after a look at the tower", static t =>
        {
            // Every hero gets 0 lives in the crusade, keyed by the card's index, so that all of
            // them are among the fallen.
            t.game.Change(Account, static state => state.Crusade.Lives = state.Cards.ToDictionary(static hero => hero.Index, static _ => 0));
            t.Open("EndlessTowerUI");
            t.Open("OstrevandCrusadeUI");
            t.OpenAlone("FormationFightUI", new UGUI_FormationFightUI.Arguments(new CrusadeErrand()));
        }),
    ];

    /// <summary>
    /// Names whose window getUI no longer finds give null, which OfType drops. MainUI and HorseUI
    /// are left out and may change freely.
    /// </summary>
    private static IEnumerable<UIBase> OpenWindows => UIManager.Instance.MLoadedUI.Keys.Where(static name => name is not ("MainUI" or "HorseUI"))
        .Select(UIManager.Instance.getUI).OfType<UIBase>();

    [Fact]
    public void WhatIsAskedAnewMovesNothing()
    {
        Enter();
        List<string> faults = [];
        foreach (var (name, go) in places)
        {
            go(this);
            game.Runtime.Advance(1);
            // Lists are put somewhere between their ends, at 0.4 or 0.6, so that one which jumps
            // back to its start or its end is noticed.
            foreach (var list in OpenWindows.SelectMany(static window => window.Object.GetInChildren<ScrollView>()))
                list.NormalizedPosition = list.IsVertical ? list.NormalizedPosition with { Y = 0.4f } : list.NormalizedPosition with { X = 0.6f };
            game.Runtime.Advance(0.25);
            var before = Look();
            GameUpdate.Instance.Client!.close();
            // Both waits are needed: before ReconnectUI has opened, the next condition would hold
            // at once and the second look would come too early.
            game.UntilOpen("ReconnectUI");
            game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
            // Leaves time for the answers to what was asked anew to arrive and take effect.
            game.Runtime.Advance(0.5);
            var after = Look();
            // SequenceEqual minds order and repetition, while Except compares sets; if only the
            // order or the number of equal entries differs, the message shows nothing on either
            // side.
            if (!after.SequenceEqual(before))
                faults.Add($"At {name}, {string.Join(" / ", after.Except(before).Take(5))} stands in place of {string.Join(" / ", before.Except(after).Take(5))}.");
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Throws unless exactly one open window is of this type, so a place that failed to open is
    /// noticed at once.
    /// </summary>
    private static T Window<T>() where T : UIBase => OpenWindows.OfType<T>().Single();

    /// <summary>
    /// Positions are cut to whole units, so a list that drifts from 12.3 to 12.9 counts as unmoved.
    /// </summary>
    private static List<string> Look() =>
    [
        .. OpenWindows.SelectMany(static window => Read(window.Object.Name)
            .Concat(window.Object.GetInChildren<Image>().Select(static image => image.Object.Name))
            .Concat(window.Object.GetInChildren<ScrollView>().Select(static list => $"{list.Object.Name} at {(int)list.Content!.Position.X}, {(int)list.Content.Position.Y}"))),
    ];

    private void Open(string window, params ReadOnlySpan<string> buttons)
    {
        OpenAlone(window);
        Press(buttons);
    }

    private void Press(params ReadOnlySpan<string> buttons)
    {
        // Half a second passes after each press, because the next button may only appear through
        // the last one.
        foreach (var button in buttons)
        {
            game.Click(button);
            game.Runtime.Advance(0.5);
        }
    }
}
