/*
 * Follows the way from one map to the next through SceneManager: loading under the cover,
 * preparing units, handing over to the mode of the map type, and what happens when any of this
 * fails. A MapMode holds a callback that runs on entry and, optionally, one that names the cards
 * to prepare. The constructor registers modes for dungeon and arena that write the current map
 * into the entered list, so tests can tell which map was there at the handover and how often it
 * happened. Tests register further modes where they need them, start a map, advance the runtime
 * and compare.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

public sealed class MapTests : IDisposable
{
    private readonly MapStage stage = new();
    private readonly List<string> entered = [];

    public MapTests()
    {
        // The map is read inside the callback, so the list shows what stood there at the moment of
        // the handover and not what was asked for.
        SceneManager.Instance.AddMode(MapType.MT_Dungeon, new MapMode(() => entered.Add(stage.Map)));
        SceneManager.Instance.AddMode(MapType.MT_Arena, new MapMode(() => entered.Add("arena " + stage.Map)));
    }

    private static SceneManager Maps => SceneManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AMapIsHandedOverOnceEverythingIsThere()
    {
        Global.isLogining = true;
        Maps.StartLoadMap(1002, MapType.MT_Dungeon);
        // After a twentieth of a second the map already exists, but the cover is still up and the
        // process hurried, so the mode must not have been entered.
        stage.Runtime.Advance(0.05);
        Assert.Equal(("map002", true, true), (stage.Map, stage.Cover.Object.IsActive, GameProcess.Current.IsHurried));
        Assert.Empty(entered);

        stage.Runtime.Advance(2);
        Assert.Equal(["map002"], entered);
        Assert.Equal((false, false, false), (stage.Cover.Object.IsActive, Global.isLogining, Global.isInCityMap));
        // The shift binds tighter than the mask, so this tests the single bit 1 << 14: the first
        // camera of the map must not draw layer 14.
        Assert.Equal(0, Maps.mGameCamera!.mCameraList[0].LayerMask & 1 << 14);

        // Another map of the same kind is not gone to.
        Maps.StartLoadMap(1, MapType.MT_Dungeon);
        stage.Runtime.Advance(0.5);
        Assert.Equal("map002", stage.Map);
    }

    [Theory]
    [InlineData(102, "map102")]
    [InlineData(1102, "map002")]
    public void AMapHasItsOwnSceneOrThatOfItsLastDigits(int map, string scene)
    {
        // With map102 there, 102 finds a scene of its own. 1102 has none and falls back to its
        // last two digits, 02, giving map002; three digits would have led to map102.
        stage.AddMap("map102");
        Maps.StartLoadMap(map, MapType.MT_Dungeon);
        stage.Runtime.Advance(2);
        Assert.Equal([scene], entered);
    }

    [Fact]
    public void WhoeverHasNoNameYetHearsTheMusicOfThePlace()
    {
        stage.AddMap("map090");
        stage.AddTemplate("music/city/city", "");
        // The packages answer requests for clips with made-up ones that carry the requested name,
        // so the name of the playing clip tells which music was chosen.
        stage.Runtime.Single<Packages>().AddAsset(static (_, name) => new AudioClip(name, 100));
        Maps.StartLoadMap(SceneManager.Creation, MapType.MT_CreateRole);
        stage.Arrive();
        stage.Runtime.Advance(0.1);
        Assert.True(AudioManager.Instance.mAudioSource is { IsPlaying: true, Clip.Name: "city" });
    }

    [Fact]
    public void TeamsAreToldHowToFightOnTheirWay()
    {
        Global.settingBundles = stage.Runtime.Single<Packages>().Load("settings").Package;
        // The first line of the loading tips is the one expected on the cover, trimmed because the
        // lines are split at the line feed alone.
        var tip = Global.getSettingsData("loadingTips").Split('\n')[0].Trim();
        UIManager.Instance.Open(new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvEEnter });
        Maps.AddMode(MapType.MT_PVP, new MapMode(static () => { }));
        Maps.StartLoadMap(2, MapType.MT_PVP);
        // The short advance keeps the cover up, since its labels are what is read next.
        stage.Runtime.Advance(0.05);
        Assert.Contains(tip, stage.Cover.Object.GetInChildren<Label>().Select(static label => label.Text));
    }

    [Fact]
    public void UnitsAreReadyBeforeTheirBattleBegins()
    {
        // Loading has to take its time here, otherwise the models would be there at once and the
        // test could not tell whether the map waits for them.
        stage.Runtime.Single<Packages>().LoadsAtOnce = false;
        stage.AddTemplate("heroes/Axe", "node Axe");
        stage.AddTemplate("heroes/Doom", "node Doom");
        var cards = CardTemplateSet.Instance.Cards.Values.Where(static c => c.ModelUrl is "heroes/Axe" or "heroes/Doom").Select(static c => c.ID).ToList();
        var isReady = false;
        // Readiness is sampled inside the entry callback, so it tells whether the pool was filled
        // before the battle began. The cards are named twice to show that a model asked for
        // repeatedly does not keep the way from ending.
        Maps.AddMode(MapType.MT_SummitArena, new MapMode(() => isReady = GameObjectPoolMgr.Instance.isReady("heroes/Axe", "Axe"), () => [.. cards, .. cards]));
        Maps.StartLoadMap(2, MapType.MT_SummitArena);
        stage.Arrive();
        Assert.True(isReady);
    }

    [Fact]
    public void ReleasedModelsHoldNoMapUp()
    {
        stage.Runtime.Single<Packages>().LoadsAtOnce = false;
        stage.AddTemplate("heroes/Axe", "node Axe");
        var axe = CardTemplateSet.Instance.Cards.Values.First(static c => c.ModelUrl == "heroes/Axe").ID;
        Maps.AddMode(MapType.MT_SummitArena, new MapMode(() => entered.Add(stage.Map), () => [axe]));
        Maps.StartLoadMap(2, MapType.MT_SummitArena);
        // The models are let go while the way still waits for them. The pool answers such requests
        // without a template, and that answer has to count as done or the cover would never go
        // down.
        GameObjectPoolMgr.Instance.ReleaseAll();
        stage.Arrive();
        Assert.Equal(["map002"], entered);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheNextWayTakesThePlaceOfOneThatIsNotOver(bool loadsAtOnce)
    {
        stage.Runtime.Single<Packages>().LoadsAtOnce = loadsAtOnce;
        // The first way is interrupted after 0 to 5 frames, so that the second one starts at
        // different stages of it.
        for (var frames = 0; frames < 6; frames++)
        {
            entered.Clear();
            Maps.OnRealStartLoadMap(2, MapType.MT_Dungeon);
            for (var i = 0; i < frames; i++)
                stage.Runtime.Advance();
            // Whatever the first way managed to enter in its frames is allowed and forgotten; from
            // here on only the arena may report, and only once.
            entered.Clear();
            Maps.OnRealStartLoadMap(1, MapType.MT_Arena);
            stage.Arrive();
            // A little more time lets a leftover of the first way show itself, by a second entry,
            // a wrong map or a process that is still hurried.
            stage.Runtime.Advance(0.3);
            Assert.Equal(("map001", "arena map001", false), (stage.Map, string.Join(", ", entered), GameProcess.Current.IsHurried));
        }
    }

    [Fact]
    public void AMapThatCannotBeLoadedIsTriedAgainOrLeadsToTheCity()
    {
        // There is no map005 yet, so the way ends in a question. Confirming tries the same map
        // again, which fails until the template is written; cancelling, as with map 999 below,
        // leads to the city.
        Maps.StartLoadMap(5, MapType.MT_Dungeon);
        stage.Runtime.Advance(0.5);
        Assert.Contains("The way to the next place could not be loaded.", stage.Texts);
        stage.Click("okBtn");
        stage.Runtime.Advance(0.5);
        Assert.Contains("The way to the next place could not be loaded.", stage.Texts);
        Assert.Empty(entered);

        stage.AddMap("map005");
        stage.Click("okBtn");
        stage.Runtime.Advance(0.5);
        Assert.Equal(["map005"], entered);

        Maps.StartLoadMap(999, MapType.MT_Arena);
        stage.Runtime.Advance(0.5);
        stage.Click("cancelBtn");
        stage.Arrive();
        Assert.Equal(("map001", true), (stage.Map, Global.isInCityMap));
    }

    [Fact]
    public void AMapWhereNobodyTakesOverLeadsToTheCity()
    {
        // No mode is registered for this type, so the player is told so and ends up in the city on
        // map001.
        Maps.StartLoadMap(2, MapType.MT_GuildBattle);
        Assert.Contains("Battles of this kind are not open yet.", stage.Texts);
        stage.Arrive();
        Assert.Equal(("map001", true), (stage.Map, Global.isInCityMap));
    }

    [Fact]
    public void OldPlayersGetTheSecondPatchBeforeTheirFirstBattle()
    {
        // The second patch is due from level 10, the very level of the player below, and there is
        // no record yet that it was installed. The way to the dungeon therefore stops at the
        // update window, before any map is made.
        SystemsOnOff.Instance.OnGetInfos([new SOnOffInfo { TypeID = ESystemOnOffType.SOFT_ClientPatch2, OpenLevel = 10 }], [], []);
        Global.version = "1.0";
        Global.player = new Player { Level = 10 };
        stage.Add("UpdateUI", "window UpdateUI\n  TestWindow");
        Maps.StartLoadMap(2, MapType.MT_Dungeon);
        stage.Runtime.Advance(0.5);
        Assert.Equal((UGUI_UpdateUI.Mode.Patch2, ""), (UGUI_UpdateUI.downloadMode, stage.Map));
        Assert.NotNull(UIManager.Instance.getUI("UpdateUI"));

        // The city asks for no patch, and neither does a player who has it.
        Maps.StartLoadMap(1, MapType.MT_City);
        stage.Arrive();
        // The record names patch 2 and the version of the game, 1.0, and with both matching the
        // same way is no longer stopped.
        Utils.WriteFile(Utils.GetDocumentPath() + "PatchVersion.txt", "2|1.0"u8.ToArray());
        Maps.StartLoadMap(2, MapType.MT_Dungeon);
        stage.Arrive();
        // One entry in all: the way that was stopped never reached its mode, and the city is not a
        // dungeon.
        Assert.Equal(["map002"], entered);
    }
}
