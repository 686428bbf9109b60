/*
 * Checks things on the maps that react to steps, presses or the end of a fight: traps, stage
 * signs, stairs, chests and the place where a team fell. Each test builds the object in a fresh
 * DungeonStage or starts a fight there, triggers it by moving a unit or calling its handler, and
 * advances the runtime so that it can answer. Only then is the outcome read from units, windows or
 * the run.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>What stands in the maps of battles and answers steps and presses.</summary>
public sealed class MapPlaceTests : IDisposable
{
    private readonly DungeonStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The trap is found by the name of the volume's parent: "7" matches TrapID 7, "8" matches
    /// none, and a name that is no number does no harm either.
    /// </summary>
    [Theory]
    [InlineData("7", true)]
    [InlineData("8", false)]
    [InlineData("seven", false)]
    public void ATrapHurtsWhoeverStepsOnIt(string name, bool hurts)
    {
        stage.Fight(new Dungeon.DATrap { TrapID = 7, DamagePercent = 2500 }, Group(1, Footman));
        stage.Until(() => stage.Monsters.Count == 1);
        var raider = stage.Monsters[0];
        // Without his AI the raider stays where he is put, so that only the test moves him into
        // the volume.
        raider.Get<AIOnCharacter>()?.Destroy();
        var volume = new SceneObject("volume", new SceneObject(name) { Position = raider.Object.Position + new Vector3(6, 0, 0) });
        volume.Add(new BoxCollider { Size = new(2, 2, 2), IsTrigger = true });
        volume.Add<DungeonTrap>();
        stage.Runtime.Advance(0.2);
        var life = raider.Info.Life;
        raider.Object.Position = volume.Position;
        stage.Runtime.Advance(0.2);
        // DamagePercent counts in ten-thousandths of the full life: 2500 takes a quarter.
        Assert.Equal(hurts ? raider.Info.MaxLife / 4 : 0, life - raider.Info.Life);
    }

    /// <summary>
    /// A press of 0.1 seconds is a click and one of 0.4 is too long. With -1 the sign has no stage,
    /// so even a click opens nothing.
    /// </summary>
    [Theory]
    [InlineData(1001002, 0.1, true)]
    [InlineData(1001002, 0.4, false)]
    [InlineData(-1, 0.1, false)]
    public void AShortPressOnASignOpensItsStage(int stageID, double seconds, bool opens)
    {
        stage.AddTestWindows("DungeonInfoUI");
        var sign = new SceneObject("sign").Add<DungeonClickPoint>();
        sign.mDungeonID = stageID;
        sign.OnMouseDown();
        stage.Runtime.Advance(seconds);
        sign.OnMouseUp();
        stage.Runtime.Advance(1);
        Assert.Equal(opens, UIManager.Instance.getUI("DungeonInfoUI") is not null);
        if (opens)
            Assert.Equal(stageID, UGUI_DungeonInfoUI.mDungeonID);
    }

    [Fact]
    public void StairsRiseBackwards()
    {
        var stairs = new SceneObject("stairs") { Position = new(100, 0, 100) }.Add<CreateStairsBoxCollider>();
        stairs.Create();
        stage.Runtime.Advance(0.1);
        // Each ray falls 0.4 farther back and must hit 0.3 higher: step 5 lies at 0.15 + 5 * 0.3 =
        // 1.65. A ray that hits nothing gives 0, which no step expects.
        var heights = Enumerable.Range(0, 6).Select(step =>
            stage.Runtime.Single<Physics>().Cast(new(100, 9, 100 - 0.4f * step), -Vector3.UnitY, 20, -1, out var hit) ? MathF.Round(hit.Point.Y, 2) : 0);
        Assert.Equal([0.15f, 0.45f, 0.75f, 1.05f, 1.35f, 1.65f], heights);
        stairs.Clear();
        Assert.Equal(0, stairs.Object.ChildCount);
    }

    [Fact]
    public void AFloorsChestFallsIsOpenedAndLeadsOn()
    {
        stage.AddTestWindows("EndlessTowerFightWinUI");
        stage.Fight(Group(1, Footman));
        using var chest = new ChestTemplate();
        stage.Run.AddEndlessChest();
        var lid = Battle.Root!.GetInChildren<EndlessTowerChest>().Single();
        lid.Open();
        // Opening is allowed only after onFall, and no longer once 5.2 seconds have gone by
        // without a press.
        stage.Runtime.Advance(0.1);
        Assert.False(lid.canOpen);
        lid.onFall();
        Assert.True(lid.canOpen);
        stage.Runtime.Advance(5.2);
        Assert.False(lid.canOpen);
        lid.onOpen();
        stage.UntilOpen("EndlessTowerFightWinUI");
    }

    [Fact]
    public void OthersGoOnWhereTheTeamHasFallen()
    {
        stage.Fight(Group(1, Footman));
        var place = stage.Heroes[0].Object.Position;
        foreach (var hero in stage.Heroes)
            Kill(hero);
        stage.Runtime.Advance(0.5);
        Assert.True(Global.isDungeonOver);
        stage.Run.onChangeEndlessMember();
        stage.UntilFight();
        // The run starts again with two new heroes and a clock of 60, close to where the first
        // hero fell, and can still be won.
        Assert.Equal((2, false, false, 60), (stage.Heroes.Count, Global.isDungeonOver, stage.Run.mFinishedShowNavArrow, stage.Run.mCurDungeonTime));
        Assert.InRange(Vector3.Distance(place, stage.Heroes[0].Object.Position), 0, 6);
        stage.KillAll();
        stage.Until(() => stage.Results.Any(static result => result.Win));
    }

    /// <summary>A chest without a look.</summary>
    private sealed class ChestTemplate : IDisposable
    {
        private readonly SceneObject template = new("Chest");

        /// <summary>
        /// Registers the template with the pool under the chest's name, so it must exist before
        /// AddEndlessChest asks for one. The animator and both effects are set here because no
        /// model brings them.
        /// </summary>
        public ChestTemplate()
        {
            var chest = template.Add<EndlessTowerChest>();
            (chest.mAnimator, chest.fallEffect, chest.openEffect) = (template.Add<Animator>(), new SceneObject("dust", template), new SceneObject("gold", template));
            GameObjectPoolMgr.Instance.Prepare("heroes/Chest", "Chest", template);
        }

        public void Dispose() => template.Destroy();
    }
}
