/*
 * Opens FormationFightUI for various errands and checks how the team is rearranged, shown and sent
 * into battle. The errand given to the window decides which request starts the battle, how many
 * heroes take part and whether the team is saved first. Open passes the current errand and then
 * calls Tell, which plays the server's answer with the team; Tell can also be used alone to change
 * the team of an open window. Cards 10 to 15 exist from the constructor on, and -1 stands for an
 * empty place.
 */
using System.Reflection;
using ClientCore;

namespace Game.Tests;

/// <summary>The main team before a battle, where the test is the game server.</summary>
public sealed class TeamBeforeBattleTests : IDisposable
{
    private const int Stage = 1001005;
    /// <summary>
    /// Tell gives this place an opening level of 30 while the player has 20, so it stays locked.
    /// </summary>
    private const int Closed = 5;

    /// <summary>
    /// The x coordinates of the six places in slot order, used to aim the pointer.
    /// </summary>
    private static readonly float[] places = [-518, -314, -110, 110, 314, 518];

    /// <summary>
    /// Each key is the text RequestText makes of the expected request, so it also tells who fights:
    /// three heroes for a plain stage, all six for a boss stage. The flag tells whether the team is
    /// saved on the way.
    /// </summary>
    private static readonly Dictionary<string, (Errand Errand, bool IsTeamSaved)> battles = new()
    {
        ["StartDungeon 1001005 10,11,12"] = (new StageErrand { Stage = Stage }, true),
        ["StartDungeon 1001005 10,11,12,13,14,15"] = (new BossStageErrand { Stage = Stage }, true),
        ["StartVesmarSearchDungeon 1001005 10,11,12"] = (new CitySearchErrand { Stage = Stage }, true),
        ["StartGuildDungeon 1001005 10,11,12"] = (new GuildBossErrand { Stage = Stage }, true),
        ["ArenaAttack 4 10,11,12,13,14,15"] = (new ArenaErrand(), true),
        ["StartOstrevandCrusadeBattle 10,11,12,13,14,15"] = (new CrusadeErrand(), false),
        ["StartPillage 2 10,11,12"] = (new PillageErrand(), true),
        ["StartHolloksExpulsionBattle 10,11,12,13,14,15"] = (new WorldBossErrand(), false),
    };

    private readonly SessionStage game = new();
    /// <summary>
    /// Open reads this when it is called, so a test has to set its errand before that.
    /// </summary>
    private Errand errand = new StageErrand();

    public TeamBeforeBattleTests()
    {
        game.AddTestWindows("DungeonInfoUI", "FormationMainUI");
        game.SignIn();
        Global.player = new Player { Level = 20 };
        // The battle points run from 1000 to 1005, so the sums checked later can be told apart.
        for (var i = 0; i < 6; i++)
            ClientData.CardsData.Cards.Add(new Card { Index = 10 + i, ID = 100021 + i, BattlePoint = 1000 + i, Attack = 5, Level = 3 });
    }

    /// <summary>
    /// The theory passes only the keys; the test looks the errand up by its key.
    /// </summary>
    public static TheoryData<string> Battles => [.. battles.Keys];

    /// <summary>
    /// Looked up at every use, so after the window closes this yields null.
    /// </summary>
    private UGUI_FormationFightUI Window => UIManager.Instance.getUI<UGUI_FormationFightUI>("FormationFightUI")!;

    /// <summary>
    /// A place whose hero icon is hidden counts as -1, whatever card it may hold.
    /// </summary>
    private int[] Shown => [.. Window.mheros.Select(static h => h.mHeroIconInfoObj!.IsActive ? h.MyCard!.Index : -1)];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A drop on a hero swaps the two, and a drop on an open empty place leaves a gap behind. The
    /// locked place, an empty start and a drop on the same place change nothing and send nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "11,10,12,13,-1,-1", "10_1")]
    [InlineData(0, 4, "-1,11,12,13,10,-1", "10_4")]
    [InlineData(3, 0, "13,11,12,10,-1,-1", "13_0")]
    [InlineData(0, Closed, "10,11,12,13,-1,-1", null)]
    [InlineData(4, 0, "10,11,12,13,-1,-1", null)]
    [InlineData(1, 1, "10,11,12,13,-1,-1", null)]
    public void HeroesAreDraggedToOtherPlaces(int from, int to, string team, string? request)
    {
        Open(10, 11, 12, 13, -1, -1);
        game.Press(places[from], 40);
        game.Move(places[from] + 30, 60);
        game.Move(places[to], 40);
        game.Release(places[to], 40);
        game.Runtime.Advance();
        Assert.Equal(team, string.Join(',', Shown));
        if (request is not null)
            game.UntilAsked<C2S_SetMainTeam>();
        // No request gives null, and more than one would throw: a swap of two heroes has to go out
        // as a single request.
        Assert.Equal(request, game.Requests.OfType<C2S_SetMainTeam>().Select(static r => $"{r.CardIndex}_{r.SlotIndex}").SingleOrDefault());
        // However the drag ended, each icon has to hang in its own place again.
        Assert.All(Window.mheros, static h => Assert.Equal(h.mHeroIconParentTransform, h.mHeroIconInfoObj!.Parent));
    }

    /// <summary>
    /// The first three rows have heroes to spare, so an occupied place opens the list as well as an
    /// empty one. With all six in the team nobody is left to choose and the list stays shut.
    /// </summary>
    [Theory]
    [InlineData(1, true, "10,11,-1,-1,-1,-1")]
    [InlineData(2, true, "10,11,-1,-1,-1,-1")]
    [InlineData(Closed, false, "10,11,-1,-1,-1,-1")]
    [InlineData(2, false, "10,11,12,13,14,15")]
    public void SomebodyElseIsChosenForAPlaceWhileThereAreOthers(int place, bool opensList, string team)
    {
        Open([.. team.Split(',').Select(int.Parse)]);
        game.Click(places[place], 40);
        game.Runtime.Advance(0.2);
        Assert.Equal((opensList, true), (UIManager.Instance.getUI("HeroSetFormationUI") is not null, Window is not null));
    }

    [Fact]
    public void AHeroWhoIsDraggedFollowsThePointerAndReturns()
    {
        Open(10, 11, -1, -1, -1, -1);
        var hero = Window.mheros[0].mHeroIconInfoObj!;
        game.Press(places[0], 40);
        game.Move(0, 200);
        Assert.Equal((0f, 200f), (hero.Position.X, hero.Position.Y));
        // The places that could take him invite: not his own, and not the locked one at the end.
        Assert.Equal([false, true, true, true, true, false], Window.mheros.Select(static h => h.Get<UGUI_DungeonArray_DragFightMember>()!.mInvitation!.IsActive));
        // This point lies away from the places, so the hero goes back and the team stays as it
        // was.
        game.Release(0, 340);
        Assert.Equal(Window.mheros[0].mHeroIconParentTransform, hero.Parent);
        Assert.Equal([10, 11, -1, -1, -1, -1], Shown);

        game.Press(places[0], 40);
        game.Move(0, 200);
        // The window closes in the middle of a drag, and the icon must not be left behind under
        // the UI root.
        UIManager.Instance.CloseUI("FormationFightUI");
        Assert.Equal(Window?.mheros[0].mHeroIconParentTransform ?? hero.Parent, hero.Parent);
        Assert.NotEqual(UIManager.Instance.uiRoot, hero.Parent);
    }

    /// <summary>
    /// The arena index 4 and the hunting target 2 set below appear in the requests "ArenaAttack 4"
    /// and "StartPillage 2".
    /// </summary>
    [Theory]
    [MemberData(nameof(Battles))]
    public void EachBattleIsAskedForWithThoseWhoTakePart(string request)
    {
        (errand, var isTeamSaved) = battles[request];
        (Global.arenaIndex, UGUI_HuntingUI.targetIndex) = (4, 2);
        Open(10, 11, 12, 13, 14, 15);
        // Whatever was sent while opening would disturb the count below.
        game.Requests.Clear();
        // Two quick clicks must still save each of the six places only once.
        game.DoubleClick("fightBtn");
        game.Until(() => game.Requests.Exists(r => RequestText.Of(r) == request));
        Assert.Equal(isTeamSaved ? 6 : 0, game.Requests.OfType<C2S_SetMainTeam>().Count());
    }

    [Fact]
    public void ALaneNeedsSixHeroesAndTheLobbyOpensIt()
    {
        // The lobby window has to be open already, because the lane hands its team to it and sends
        // no request checked here.
        game.Open<TestWindow>("PvPBattleUI");
        errand = new LaneErrand();
        Open(10, 11, 12, 13, 14, -1);
        game.Click("fightBtn");
        Assert.Contains("You need 6 heroes to start!", game.Texts);
        // The open window takes the completed team, so the second press succeeds where five heroes
        // were refused.
        Tell(10, 11, 12, 13, 14, 15);
        game.Runtime.Advance(0.5);
        game.Click("fightBtn");
        Assert.Contains("PvPBattleUI gets 10,11,12,13,14,15", TestWindow.Story);
        Assert.Null(UIManager.Instance.getUI("FormationFightUI"));
    }

    [Fact]
    public void HeroesWithABonusAreMarked()
    {
        // 100022 is the ID of card 11; 100099 belongs to nobody in the team and must do no harm.
        errand = new GuildBossErrand { Favourites = [100022, 100099] };
        Open(10, 11, 12, -1, -1, -1);
        Assert.Equal([false, true, false], Window.mheros.Take(3).Select(static h => h.mIsGuildDungeonMVPHeroStateObj!.IsActive));
    }

    [Theory]
    [InlineData(typeof(PillageErrand), "Plunder has not started yet.")]
    [InlineData(typeof(ArenaErrand), "No challenge attempts.")]
    [InlineData(typeof(GuildBossErrand), "Level is too low")]
    public void ARefusalSaysWhyAndThePlayerMayTryAgain(Type mode, string notice)
    {
        errand = Make(mode);
        Open(10, 11, 12, -1, -1, -1);
        // The second round proves that a refusal doesn't block the button: the requests are
        // cleared, so a new one has to arrive.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            game.Requests.Clear();
            game.Click("fightBtn");
            game.Until(() => game.Requests.Exists(static r => r is C2S_StartPillage or C2S_ArenaAttack or C2S_StartGuildDungeon));
            // The copy keeps the loop steady in case an answer leads to further requests. Every
            // save is accepted, so the refusal below concerns the battle itself.
            foreach (var _ in game.Requests.OfType<C2S_SetMainTeam>().ToArray())
                game.Receive(new S2C_SetMainTeam { Result = SysError.E_Ok });
            game.Receive(errand switch
            {
                PillageErrand => new S2C_StartPillage { Result = SysError.E_ForbiddenTime },
                ArenaErrand => new S2C_ArenaAttack { Result = ClientCore.Arena.AttackResult.AR_NoPoint },
                _ => new S2C_StartGuildDungeon { Result = GuildSystem.Result.R_LevelLack },
            });
            Assert.Contains(notice, game.Texts);
            game.Runtime.Advance(1.1);
        }
    }

    [Fact]
    public void WithoutTheFirstHeroNothingBegins()
    {
        // Two other heroes are present, so it is the empty first place alone that stops the start.
        Open(-1, 11, 12, -1, -1, -1);
        game.Click("fightBtn");
        Assert.Contains("The team is controlled by players and must be selected.", game.Texts);
        Assert.Empty(game.Requests.OfType<C2S_StartDungeon>());
    }

    /// <summary>In the arena the others are reserves, and in the lane all fight: they don't strengthen those before them.</summary>
    [Theory]
    [InlineData(typeof(StageErrand), "3,003", true)]
    [InlineData(typeof(ArenaErrand), "6015", false)]
    [InlineData(typeof(LaneErrand), "6015", false)]
    public void PowerAndSupportShow(Type mode, string power, bool isSupported)
    {
        errand = Make(mode);
        Open(10, 11, 12, 13, 14, 15);
        // For a stage the first three count, 1000 + 1001 + 1002 = 3003. In the arena and the lane
        // all six count, which gives 6015.
        Assert.Contains(power, game.Texts);
        Assert.Contains(isSupported ? "Vemt of the fighters" : "Team Vemt", game.Texts);
        Assert.Equal((isSupported, isSupported), (game.Texts.Contains("Attack +1"), game.Texts.Contains("The supporters add")));
        Assert.DoesNotContain(game.Texts, static t => t.StartsWith("HP"));
        Assert.Contains("Available at Lv.30", game.Texts);
    }

    [Fact]
    public void AMissingHeroIsFetchedOnce()
    {
        // No card has index 99, so the window has to ask the server for it.
        Open(10, 99, 12, -1, -1, -1);
        game.UntilAsked<C2S_GetCards>();
        var asked = game.Requests.OfType<C2S_GetCards>().Count();
        // The reply leaves 99 out. When the same team arrives again, the place stays empty and the
        // number of requests must not grow, or the window would go on asking for a card that
        // doesn't come.
        game.Receive(new S2C_GetCards { Cards = [new Card { Index = 10, ID = 100021 }, new Card { Index = 12, ID = 100023 }] });
        game.Receive(new S2C_GetCards { Cards = null });
        Tell(10, 99, 12, -1, -1, -1);
        game.Runtime.Advance(0.5);
        Assert.Equal([10, -1, 12, -1, -1, -1], Shown);
        Assert.Equal(asked, game.Requests.OfType<C2S_GetCards>().Count());
    }

    [Fact]
    public void WhoGrewInTheLastBattleShowsIt()
    {
        errand = new CrusadeErrand();
        // Open isn't used here because it would send the team at once; the newer card, level 4
        // instead of 3, has to arrive before the team does.
        game.Open<UGUI_FormationFightUI>("FormationFightUI", new UGUI_FormationFightUI.Arguments(errand));
        game.UntilAsked<C2S_GetMainTeam>();
        game.Receive(new S2C_GetCards { Cards = [new Card { Index = 10, ID = 100021, Level = 4, BattlePoint = 1234 }] });
        game.Receive(new S2C_GetCards { Cards = null });
        Tell(10, -1, -1, -1, -1, -1);
        game.Look();
        Assert.Contains("Lv.4", game.Texts);
        Assert.Contains("1234", game.Texts);
    }

    /// <summary>
    /// Optional parameter binding with an empty argument list also finds constructors whose
    /// parameters all have defaults, which a plain call for a parameterless constructor wouldn't.
    /// </summary>
    private static Errand Make(Type errand) =>
        (Errand)Activator.CreateInstance(errand, BindingFlags.OptionalParamBinding | BindingFlags.CreateInstance | BindingFlags.Instance | BindingFlags.Public, null, [], null)!;

    private void Open(params int[] team)
    {
        game.Open<UGUI_FormationFightUI>("FormationFightUI", new UGUI_FormationFightUI.Arguments(errand));
        Tell(team);
        game.Look();
    }

    /// <summary>
    /// The position of an argument becomes its slot, so callers list all six places.
    /// </summary>
    private void Tell(params int[] team) => game.Receive(new S2C_GetMainTeam
    {
        Infos = [.. team.Select(static (card, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = card, OpenLevel = i == Closed ? 30 : 0 })],
    });
}
