/*
 * Builds gallery exhibits of the windows where teams are viewed or put together. Open first fills
 * the player's heroes with made-up cards and sets a player, then runs the exhibit's own step,
 * which may change both before it opens a window. The windows get their teams and heroes through
 * their arguments, through static fields set beforehand, or by calls to their own answer handlers
 * once they are open. The stage pages go one step further and click heroes into the team.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>The windows where teams are put together, with heroes in them.</summary>
public sealed class TeamExhibits : IExhibits
{
    /// <summary>
    /// IDs of the heroes. The position here becomes the card's index, and the small numbers in the
    /// exhibits refer to it.
    /// </summary>
    private static readonly int[] heroes =
        [100021, 100024, 100025, 100022, 100023, 100026, 100027, 100028, 100004, 100010, 100052, 100060, 100061, 100066, 100069, 100076, 100082, 100090];

    /// <summary>
    /// For the teams, each number is a hero's index and -1 an empty place. For OpenPage, the number
    /// says how many heroes are clicked in.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("FormationFightUI", static () => OpenTeam(0, 1, 2, 3, -1, -1)),
        Exhibit("FormationFightUI few", static () => OpenTeam(0, -1, 2, -1, -1, -1)),
        Exhibit("FormationFightUI guild", OpenGuildTeam),
        Exhibit("FormationMainUI", static () => OpenMainTeam(60, 0, 1, 2, 3, -1, -1)),
        Exhibit("FormationMainUI early", static () => OpenMainTeam(5, 2, 1, -1, -1, -1, -1)),
        Exhibit("FormationMainUI nobody", static () => OpenMainTeam(5, -1, -1, -1, -1, -1, -1)),
        Exhibit("viewFormationMainUI", static () => OpenOtherTeam(0, 1, 3, 4)),
        Exhibit("viewFormationMainUI nobody", static () => OpenOtherTeam()),
        Exhibit("viewFormationMainUI robot", OpenRobot),
        Exhibit("HeroSetFormationUI", static () => ChooseHero(0)),
        Exhibit("HeroSetFormationUI empty place", static () => ChooseHero(4)),
        Exhibit("HeroSetFormationUI search", ChooseForSearch),
        Exhibit("DungeonArrayUI", static () => OpenPage(new StageErrand(), 3)),
        Exhibit("DungeonArrayUI tower", OpenTower),
        Exhibit("DungeonArrayUI five", static () => OpenPage(new DeathMatchErrand(), 5)),
        Exhibit("DungeonArrayUI six", static () => OpenPage(new ArenaDefenceErrand(), 6)),
        Exhibit("DungeonArrayUI mine", static () => OpenPage(new MineErrand(), 2)),
    ];

    private static Exhibit Exhibit(string name, Action show) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(show)));

    /// <summary>
    /// The cards must exist before show runs, since the steps below equip them, copy them or look
    /// them up by position.
    /// </summary>
    private static void Open(Action show)
    {
        for (var i = 0; i < heroes.Length; i++)
        {
            // Varies the cards by formula: levels fall from 19 to 2, stars go round from 1 to 4,
            // and quality climbs by 3 from 1 to 19, then wraps to 2 at the eighth hero.
            var card = new Card(new Card.MetaData { Index = i, ID = heroes[i], Level = 19 - i, Star = 1 + i % 4, Quality = 1 + i * 3 % 20, BattlePoint = 1240 - i * 90 });
            ClientData.CardsData.Cards.Add(card);
        }

        // Holds for exhibits that don't call EquipAll, which puts a player of another level in its
        // place.
        Global.player = new Player { Level = 20 };
        UIManager.Instance.MakeStanding("UIBackGround");
        show();
    }

    /// <summary>
    /// The position in the array is the slot. The sixth opens at level 30, so it is open to the
    /// player of level 60 but not to those of level 5 or 20.
    /// </summary>
    private static List<Player.MainTeamSlotInfo> Places(int[] cards) =>
        [.. cards.Select(static (card, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = card, OpenLevel = i == 5 ? 30 : 1 })];

    private static void OpenTeam(params int[] cards) => OpenTeam(new StageErrand(), cards);

    private static void OpenTeam(Errand errand, params int[] cards) => UIManager.Instance.Open(
        new UGUI_FormationFightUI.Arguments(errand) { mBattleUseVitality = 6 }, (_, window) => ((UGUI_FormationFightUI)window).onGetMainTeam(Places(cards), 0, 4));

    /// <summary>
    /// The level is the player's, not the heroes'. EquipAll comes before the window opens, so that
    /// the window finds the player and the worn items in place.
    /// </summary>
    private static void OpenMainTeam(int level, params int[] cards)
    {
        EquipAll(level);
        ClientData.BagData.equipList.Add(Piece(Item.Type.T_MainWeapon, 1001005, 0));
        UIManager.Instance.OpenUIAsync("FormationMainUI", (_, window) => ShowMainTeam((UGUI_FormationMainUI)window, cards));
    }

    /// <summary>
    /// Each number is both the place in the team and the position of the hero in the card list, so
    /// none may occur twice. Hero 4 wears nothing, as EquipAll reaches only the first four.
    /// </summary>
    private static void OpenOtherTeam(params int[] places)
    {
        EquipAll(60);
        UIManager.Instance.Open(new UGUI_ViewFormationMainUI.Arguments { playerName = "HazelSwan" }, (_, window) =>
            ((UGUI_ViewFormationMainUI)window).OnViewPlayer("", places.ToDictionary(static place => place, static place => ClientData.CardsData.Cards[place])));
    }

    /// <summary>
    /// This team comes in the arguments, so no handler is called after opening.
    /// </summary>
    private static void OpenRobot()
    {
        EquipAll(60);
        UIManager.Instance.Open(new UGUI_ViewFormationMainUI.Arguments { playerName = "TopazMentor", RobotData = Json.Object(("t", "100021,9,3,48;100024,8,2,47;100061,8,2,47")) });
    }

    private static void EquipAll(int level)
    {
        Global.player = new Player { Level = level };
        // The halidom opens at level 22, so the exhibits at level 60 have it and the one at level
        // 5 doesn't.
        SystemsOnOff.Instance.OnGetInfos([new() { TypeID = ESystemOnOffType.SOFT_Halidom, OpenLevel = 22 }], [], []);
        // The first four heroes get ranks 4, 3, 2 and 1, and with them fewer and fewer pieces.
        foreach (var (i, hero) in ClientData.CardsData.Cards.Take(4).Index())
            Equip(hero, 4 - i);
    }

    private static void ShowMainTeam(UGUI_FormationMainUI window, int[] cards)
    {
        // Recorded before the relations come, so that the window has all three cases at once: one
        // active and new, one active and known, one inactive.
        RelationActiveManager.Instance.AddNewRelation(["Iron Wall"]);
        window.onGetMainTeam(Places(cards), 0, 4);
        window.onGetCardRelation(0, [Relation("Iron Wall", true), Relation("Harbour Watch", true), Relation("Thunder and Blade", false)]);
        window.onGetEquipRelations(0, [new() { Name = "Keen Edge", Enabled = true }, new() { Name = "Sworn to the Ring" }]);

        static CardRelation Relation(string name, bool isActive) => new() { Name = name, Cards = { [100021] = isActive } };
    }

    /// <summary>Gives a hero something of everything, and less to the lower ones.</summary>
    private static void Equip(Card hero, int rank)
    {
        (Item.Type, int)[] pieces =
            [(Item.Type.T_MainWeapon, 1001003), (Item.Type.T_SubWeapon, 2001003), (Item.Type.T_Armor, 3001002), (Item.Type.T_Shoe, 4001004), (Item.Type.T_Halidom, 6002000)];
        // Only ranks 3 and 4, the first two heroes, have obtained their special equipment and wear
        // it.
        hero.SpecialEquip = new Card.SpecialEquipment { Valid = true, Obtained = rank > 2, Equiped = rank > 2, ItemID = 800_000 + hero.ID, Quality = 7 };
        // Six slots, but five pieces: the last slot is empty for everybody.
        for (var slot = 0; slot < 6; slot++)
        {
            // A hero wears the slots up to his rank: rank 4 fills slots 0 to 4, rank 1 only 0 and
            // 1. An empty slot still gets its entry, with no item and marked as one that can be
            // equipped.
            var item = slot < pieces.Length && slot <= rank ? Piece(pieces[slot].Item1, pieces[slot].Item2, slot) : null;
            hero.Equipments[slot] = new Card.EquipInfo { SlotIndex = slot, Equiped = item is not null, CanEquip = item is null, item = item };
        }
    }

    /// <summary>
    /// Two values of the piece rise with grown: 12 and 0 at grown 0, 40 and 12 at grown 4. Equip
    /// passes the slot for it, so later slots hold stronger pieces.
    /// </summary>
    private static Item Piece(Item.Type type, int id, int grown) => new(type, id, 1, id, grown, 12 + grown * 7, grown * 3, 0, 0, false);

    /// <summary>
    /// Both favourites are in the team shown, at the second and fourth places; the sixth place
    /// stays empty.
    /// </summary>
    private static void OpenGuildTeam() => OpenTeam(new GuildBossErrand { Favourites = [heroes[1], heroes[3]] }, 0, 1, 2, 3, 4, -1);

    /// <summary>
    /// The window is given its team and selected slot through static fields, so they are set before
    /// it opens. Place 0 holds a hero who could be replaced, place 4 is empty.
    /// </summary>
    private static void ChooseHero(int place, SetFormationOpenType purpose = SetFormationOpenType.SFOT_Default)
    {
        (UGUI_FormationMainUI.mInfos, UGUI_FormationMainUI.mCurrentSelectSlotIndex) = (Places([0, 1, 2, 3, -1, -1]), place);
        // A list of its own, so that sorting or filtering it can't disturb the player's cards.
        List<Card> cards = [.. ClientData.CardsData.Cards];
        UIManager.Instance.Open(new UGUI_HeroSetFormationUI.Arguments { mOpenType = purpose }, (_, window) => ((UGUI_HeroSetFormationUI)window).OnGetCards(cards));
    }

    /// <summary>
    /// Sets what the search window would have chosen, before the list of heroes opens. The camp is
    /// taken from the first hero, so that at least he belongs to it; he also fills the first of the
    /// three supporting places.
    /// </summary>
    private static void ChooseForSearch()
    {
        UGUI_VesmarSearchUI.curValidCampType = ClientData.CardsData.Cards[0].CardCampType;
        UGUI_VesmarSearchUI.curValidCardList = [.. heroes];
        UGUI_VesmarSearchUI.curSupportingHeroList = [heroes[0], -1, -1];
        UGUI_VesmarSearchUI.curCardStartAdditions = new Dictionary<int, int> { [2] = 100, [3] = 250, [4] = 500 };
        ChooseHero(0, SetFormationOpenType.SFOT_VesmarSearch);
    }

    private static void OpenTower()
    {
        // Gives the first six heroes from none to five sixths of their life, so the page shows a
        // fallen hero and several wounded ones. The product comes before the division, because i /
        // 6 alone would be 0 for each of them.
        foreach (var (i, hero) in ClientData.CardsData.Cards.Take(6).Index())
            hero.CurLife = hero.Life * i / 6;
        // The tower's data gets the heroes before the errand that is built on it is used.
        EndlessTowerData.Instance.onGetEndlessTowerCards(ClientData.CardsData.Cards);
        OpenPage(new EndlessTowerErrand(EndlessTowerData.Instance) { GoesOn = true }, 3);
    }

    private static void OpenPage(Errand errand, int members)
    {
        List<Card> cards = [.. ClientData.CardsData.Cards];
        UIManager.Instance.Open(new UGUI_DungeonArrayUI.Arguments { Errand = errand }, (_, window) =>
        {
            var page = ((UGUI_DungeonArrayUI)window).mUGUI_DungeonArray_MainPage;
            page.onGetCards(cards);
            // The list for the mine lacks the last two heroes, 16 instead of 18, so it can be told
            // from the full one.
            page.onGetMineCards(cards[..^2]);
            // Runs over several frames, since the choice has to wait for the page.
            GameUpdate.Instance.Run(Choose(page, members));
        });
    }

    private static IEnumerator<Wait?> Choose(UGUI_DungeonArray_MainPage page, int members)
    {
        // Gives the page time to build its hero cells before they are looked up.
        yield return Wait.Seconds(0.2);
        // The query is lazy: whether a button can be pressed is checked only when its turn comes,
        // after the clicks before it have taken effect. If fewer heroes are free than asked for,
        // the team stays smaller.
        var free = page.mOwnCardGroup.Object.GetInChildren<UGUI_DungeonArray_HeroTipsGrid>().Select(static c => c.mButtonObj!.Get<Button>()!);
        foreach (var button in free.Where(static b => b.IsInteractable).Take(members))
            page.OnOwnHeroIconClick(button.Object);
    }
}
