using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

/// <summary>What the battle screen has for battles over towers and floors: the map, runes, ways to skip.</summary>
public sealed class FightMapTests : IDisposable
{
    private readonly FightStage stage = new();
    private readonly List<string> told = [];
    private ActorBase hero = null!;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1, 40, 20)]
    [InlineData(2, 32, 16)]
    public void TheMapShowsWhoIsWhere(int lanes, float height, float runeHeight)
    {
        var runes = new SceneObject("RunePoint");
        List<SceneObject> lying = [Rune("P_ONE", new Vector3(50, 0, 10)), Rune("P_TWO", new Vector3(70, 0, 0))];
        var screen = Begin(lanes, prepare: battle => battle.Towers = Witness.Of<IDungeonTowerType>(
            told, (nameof(IDungeonTowerType.mObjRuneParent), runes), (nameof(IDungeonTowerType.GetActiveRunes), lying)));
        hero.Object.Position = new Vector3(50, 3, 20);
        var enemy = FightStage.Place(TestTables.StrongHero, ActorType.AT_Enemy, isHero: false);
        stage.Runtime.Advance(0.1);
        Assert.Equal(("<100, " + height + ", 0>", 1, new Color(0, 1, 0)), Pin(hero));
        Assert.Equal(("<0, 0, 0>", 0.5f, new Color(1, 0, 0)), Pin(enemy));

        screen.ShowRuneRefreshText("Supplies have been refreshed.");
        screen.HideRuneMinimapPoint("P_ONE", false);
        Assert.Equal((false, true), (stage.IsSeen("P_ONE"), stage.IsSeen("P_TWO")));

        // Whatever else is told, what was taken stays away until something lies there again.
        var taken = lying[0];
        lying.Remove(taken);
        screen.ShowRuneRefreshText("You will rise again once.");
        Assert.Equal((false, true), (stage.IsSeen("P_ONE"), stage.IsSeen("P_TWO")));
        lying.Add(taken);
        screen.ShowRuneRefreshText("Supplies have been refreshed.");
        Assert.Equal((true, 4), (stage.IsSeen("P_ONE"), stage.Find("everybody").Children.Count(static pin => pin.IsSwitchedOn)));
        Assert.Equal(runeHeight, stage.Find("P_ONE").LocalPosition.Y, 0.01);

        DungeonStage.Kill(enemy);
        stage.Runtime.Advance(0.1);
        Assert.Equal(3, stage.Find("everybody").Children.Count(static pin => pin.IsSwitchedOn));
        screen.HideTowerOneWay(0, false);
        screen.HideTowerOneWay(99, false);
        Assert.False(stage.Find("oneRoad").Find("enemyBase")!.IsSwitchedOn);

        stage.Begin();
        Assert.False(stage.IsSeen("map"));

        SceneObject Rune(string place, Vector3 at)
        {
            var kinds = new SceneObject("Rune", new SceneObject(place, runes) { Position = at });
            return new SceneObject("speed", kinds).Add<RuneTrigger>().Object;
        }

        (string Place, float Scale, Color Color) Pin(ActorBase unit)
        {
            var pin = stage.Find($"{unit.Object.Id}");
            var place = pin.LocalPosition;
            return ($"<{MathF.Round(place.X)}, {MathF.Round(place.Y)}, {place.Z}>", pin.LocalScale.X, pin.Get<Image>()!.Color);
        }
    }

    [Fact]
    public void AHeldRuneHelpsTheTeamOrTheHeroThatHoldsIt()
    {
        Begin(prepare: static _ => (Global.mCurentRuneType, Global.mRealUseDungeonRuneData) = (RuneType.RT_Recover, new(RuneType.RT_Recover, 1000, 5)));
        hero.Info.Life = 500;

        // Whoever only reads what it does keeps it.
        var place = stage.Find("rune").Get<Rect>()!;
        var button = place.PointToCanvas(place.Area.Center);
        stage.Press(button.X, button.Y);
        stage.Runtime.Advance(2.2);
        Assert.Equal("HP Capsule", stage.Find("explained").Find("name")!.Get<Label>()!.Text);
        stage.Release(button.X, button.Y);
        Assert.Equal((500, RuneType.RT_Recover), (hero.Info.Life, Global.mCurentRuneType));
        stage.Click("rune");
        stage.Runtime.Advance(1);
        Assert.Equal((600, RuneType.RT_None, false), (hero.Info.Life, Global.mCurentRuneType, stage.IsSeen("rune")));

        Dictionary<int, SceneObject> rebirths = [];
        var screen = Begin(1, prepare: battle => battle.Towers = Witness.Of<IDungeonTowerType>(told, (nameof(IDungeonTowerType.mRuneRebrithEffectDic), rebirths)));
        screen.ShowRebirthIcon(true);
        stage.Runtime.Advance(0.5);
        Assert.Equal((false, false), (stage.IsSeen("rune"), stage.IsSeen("rebirth")));
        rebirths[hero.Object.Id] = hero.Object;
        stage.Runtime.Advance(0.5);
        Assert.True(stage.IsSeen("rebirth"));
        hero.mHaveRuneType = RuneType.RT_Speed;
        stage.Runtime.Advance(0.5);
        hero.mHaveRuneType = RuneType.RT_None;
        stage.Runtime.Advance(0.5);
        Assert.False(stage.IsSeen("rune"));
        hero.mHaveRuneType = RuneType.RT_Speed;
        stage.Runtime.Advance(0.5);
        stage.Click("rune");
        Assert.Contains($"UseRune({hero.Object.Name})", told);
        Assert.False(stage.IsSeen("rune"));
    }

    /// <param name="life">That of the hero, of 1000.</param>
    [Theory]
    [InlineData(RuneType.RT_Recover, 600, 3, false)]
    [InlineData(RuneType.RT_Recover, 400, 30, true)]
    [InlineData(RuneType.RT_Recover, 400, 3, false, true)]
    [InlineData(RuneType.RT_Attack, 400, 30, false)]
    [InlineData(RuneType.RT_Attack, 1000, 3, true)]
    public void HeroesWhoFightByThemselvesUseARuneWhenItHelps(RuneType rune, int life, float enemyAt, bool isUsed, bool isHealForbidden = false)
    {
        if (isHealForbidden)
            Global.conditions.Add(new() { Type = Dungeon.StarConditionType.SCT_NoHeal });
        Begin(prepare: _ => (Global.mCurentRuneType, Global.mRealUseDungeonRuneData) = (rune, new(rune, 1000, 5)));
        hero.Info.Life = life;
        FightStage.Place(TestTables.StrongHero, ActorType.AT_Enemy).Object.Position = new Vector3(0, 0, enemyAt);
        stage.Runtime.Advance(2);
        Assert.Equal(rune, Global.mCurentRuneType);
        stage.Click("autoFightBtn");
        stage.Runtime.Advance(1.1);
        Assert.Equal(isUsed, Global.mCurentRuneType == RuneType.RT_None);
    }

    [Theory]
    [InlineData(8, 5, 100, 20, "Only stages that you have passed before can be skipped.")]
    [InlineData(8, 2, 100, 0, "Reach VIP 3 to skip stages that you have passed before.")]
    [InlineData(3, 5, 30, 50, "Not enough Diamonds, still need 50 Diamonds.")]
    [InlineData(3, 5, 100, 50, "Do you want to spend 50 Diamonds to skip all stages up to 9?")]
    [InlineData(3, 5, 0, 0, null)]
    public void FloorsCanBeSkippedByWhoMay(int floor, int vip, int gems, int price, string? answer)
    {
        SystemsOnOff.Instance.OnGetInfos([], [new() { TypeID = (ESystemOnOffType)EVipPrivilege.VIP_EndlesstowerJump, OpenLevel = 3 }], []);
        Global.player = new Player { VipLevel = vip, Gems = gems };
        Begin(errand: new EndlessTowerErrand(Witness.Of<IEndlessTower>(
            told, (nameof(IEndlessTower.CurrentStage), floor), (nameof(IEndlessTower.GetJumpHighestFloor), 9), (nameof(IEndlessTower.GetJumpCostGem), price))));
        stage.Click("jumpBtn");
        stage.Runtime.Advance(0.5);
        if (answer is not null)
            Assert.Contains(answer, string.Join(' ', stage.Texts));
        if (answer?.EndsWith('?') == true)
            stage.Click("okBtn");
        Assert.Equal(answer is null || answer.EndsWith('?'), told.Contains("JumpToHighestFloor()"));
    }

    private UGUI_FightUI Begin(int lanes = 0, Errand? errand = null, Action<Battle>? prepare = null) => stage.Begin(errand, lanes, battle =>
    {
        Prepare(battle);
        prepare?.Invoke(battle);
    });

    private void Prepare(Battle battle)
    {
        DungeonManager.Instance.mFriendSafePoints.Add(Vector3.Zero);
        DungeonManager.Instance.mEnemySafePoints.Add(new Vector3(100, 0, 0));
        GameManager.Instance.mRoles.Clear();
        hero = FightStage.Place(TestTables.Hero, ActorType.AT_Self);
        GameManager.Instance.mRoles.Add(hero);
        battle.mainCharacter = hero.Object;
    }
}
