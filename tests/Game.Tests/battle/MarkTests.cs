/*
 * Covers what is drawn on the ground of a battle, such as range circles, aiming arrows and
 * warnings, and the drops that fly to a hero. The marks are made through a unit but kept by the
 * battle, in arena.Battle.Marks or under its scene object, so the tests look there for their size,
 * position, reuse and end. Two of them ask the EffectStage for the pieces it would draw and check
 * their height and colour. Time moves only when a test advances the arena.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class MarkTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void ThePlayersMarksFollowTheHeroAndTurnWithTheAim()
    {
        var hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        var friend = arena.Dummy("Chen", ActorType.AT_Friend, Vector3.UnitX);
        Global.recordVideoState = true;
        // Neither this call, made while a video is recorded, nor the friend's call below makes a
        // circle.
        hero.ShowRangeEffect(3);
        Global.recordVideoState = false;
        friend.ShowRangeEffect(3);
        Assert.Null(arena.Battle.Marks.mRangeEffect);

        hero.ShowRangeEffect(3);
        hero.ShowDirectionEffect();
        var (circle, arrow) = (arena.Battle.Marks.mRangeEffect!, arena.Battle.Marks.mDirectionEffect!);
        // A range of 3 is a radius, so the circle is scaled to its diameter of 6, while the arrow
        // keeps its own size.
        Assert.Equal((new Vector3(6), Vector3.One), (circle.LocalScale, arrow.LocalScale));
        hero.setSkillEffectDirection(Turn.FromDegrees(0, 90, 0));
        hero.Object.Position = new Vector3(4, 0, 0);
        // The arrow follows in the runtime's step and not when the position is set. It lies 0.2
        // above the ground, and a turn of 90 degrees about Y points it along X.
        arena.Runtime.Advance();
        Assert.Equal(new Vector3(4, 0.2f, 0), arrow.Position);
        Assert.Equal(1, arrow.Forward.X, 0.001f);
        hero.ShowRangeEffect(2);
        // A new range reuses the circle that is there instead of making a second one.
        Assert.Same(circle, arena.Battle.Marks.mRangeEffect);
    }

    [Fact]
    public void AHeroWhoHelpedItselfKeepsItsRing()
    {
        var hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        hero.SkillTarget = hero.Object;
        // Choosing an enemy to attack must leave the ring on as long as the hero's own object is
        // its skill target.
        hero.AttackTarget = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.UnitX).Object;
        Assert.True(hero.mEffectRangeObject!.IsActive);
    }

    [Fact]
    public void TheMarksOfAnEnemyGoWithIt()
    {
        var doom = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.Zero);
        var other = arena.Dummy("Chen", ActorType.AT_Enemy, Vector3.UnitX);
        doom.ShowHalfRangeEffect(2);
        doom.ShowDirectionEffect();
        var arrow = doom.enemyDirectionEffect!;
        Assert.Equal((doom.Object, new Vector3(0, 0.2f, 1)), (arrow.Parent, arrow.LocalPosition));
        doom.ShowBossRangeEffect(4);
        // There is one boss mark for the whole battle, so a unit that did not show it must not be
        // able to hide it.
        other.HideBossRangeEffect();
        Assert.True(arena.Battle.Marks.mRangeBossEffect!.IsActive);

        // Kills Doom. Its marks must by then be moved back under the battle and switched off, for
        // as children of the body they would go away with it.
        doom.onHit(null, -1, false, 9999, false, false, 1, true);
        arena.Advance(4.1);
        Assert.Equal((arena.Battle.Object, false), (arrow.Parent, arrow.IsSwitchedOn));
        Assert.Equal((arena.Battle.Object, false), (arena.Battle.Marks.mRangeBossEffect.Parent, arena.Battle.Marks.mRangeBossEffect.IsSwitchedOn));
        other.ShowDirectionEffect();
        // The arrow given back by the dead enemy is the one that the next enemy gets.
        Assert.Same(arrow, other.enemyDirectionEffect);
    }

    [Fact]
    public void AGrowingMarkEndsByItself()
    {
        var hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        // Grows to 5 within one second and is gone after two.
        hero.setEffectRange((ActorBase.EffectRangeType)5, false, Vector3.UnitX, new Vector3(5), 1, 2);
        var mark = arena.Battle.Object.Children.Single(static c => c.Name.StartsWith("RangeSquare"));
        arena.Advance(0.5);
        // Half a second in, it is halfway between 1 and 5: 1 + 4 * 0.5 = 3. Rounded, as the scale
        // is summed up from float steps.
        Assert.Equal((3, Vector3.UnitX), (MathF.Round(mark.LocalScale.X, 3), mark.Position));
        arena.Advance(0.6);
        Assert.Equal(5, mark.LocalScale.X);
        // This makes 2.1 seconds in all, past the end of the mark.
        arena.Advance(1);
        Assert.False(mark.Exists());
    }

    /// <summary>They lie over carpets, but not over the shoes of whoever stands there, however large they are.</summary>
    [Fact]
    public void MarksLieOnTheGround()
    {
        var eye = new SceneObject("eye").Add<Camera>();
        foreach (var unit in new[] { arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero), arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.UnitX) })
        {
            unit.ShowRangeEffect(8);
            unit.ShowHalfRangeEffect(8);
            unit.ShowDirectionEffect();
            unit.ShowBossRangeEffect(8);
            // Lasts 9 seconds, so it is still drawn when the pieces are read after 3.5.
            unit.setEffectRange(ActorBase.EffectRangeType.ERT_Circle, new Vector3(8), 1, 9);
        }

        // With a charge of 5 seconds the brute is still charging, and its warning on the ground,
        // half a second after the cast.
        var brute = arena.Place("heroes/brute", "brute", ActorType.AT_Enemy, Vector3.UnitZ, null, new Skill(2, 1, 1, 8) { ChargeTime = 5 });
        arena.Advance(3);
        brute.onSkillAttack(2, null);
        arena.Advance(0.5);
        Assert.True(brute.isCharge);
        var heights = new List<float>();
        // Measured from the brute's own height, which stands for the ground here.
        foreach (var piece in arena.Runtime.Single<EffectStage>().Pieces(eye, arena.Runtime.Clock.Time))
            heights.Add(piece.A.Y - brute.Object.Position.Y);
        // Assert.All passes on an empty list, so this makes sure that there were marks to measure.
        Assert.True(heights.Count > 12);
        Assert.All(heights, static height => Assert.InRange(height, 0.05f, 0.1f));
    }

    /// <summary>To one man in twelve, red ground is as dark as any other.</summary>
    [Fact]
    public void WarningsHaveALightLineOnTheGround()
    {
        var eye = new SceneObject("eye").Add<Camera>();
        // Effects that are fetched by name; the warnings of the heroes' kits are found by
        // reflection below.
        string[] shownByCode =
        [
            "YuJing_04", "YuJingRed_01", "YuJingRed_02", "YuJingRed_03", "RangeCircle", "RangeSquare", "heavy_blow", "tile_mark", "TA_2", "Moba_zhadan",
            "wisp_marsh", "sniper_artillery",
        ];
        // Searches the text of the hero files first, so that only heroes with a warning are
        // loaded.
        var kits = Directory.GetFiles(Path.Combine(ContentFiles.Folder, "heroes")).Where(static file => File.ReadAllText(file).Contains("Warning"))
            .Select(file => arena.Runtime.Single<Packages>().Resource<SceneObject>("heroes/" + Path.GetFileNameWithoutExtension(file))!.Get<HeroKit>()!).ToArray();
        // Without this the test would pass quietly if the search found no hero at all.
        Assert.NotEmpty(kits);
        // Takes each public field whose name ends in Warning, so a new hero's warning is checked
        // without being listed here.
        var marks = kits.SelectMany(static kit => kit.GetType().GetFields().Where(static field => field.Name.EndsWith("Warning")).Select(field => (SceneObject)field.GetValue(kit)!));
        Assert.All(shownByCode.Select(static name => GameManager.Instance.getEffect(name)!).Concat(marks), mark =>
        {
            var shown = mark.Clone(arena.Battle.Object);
            shown.SetActive(true);
            var isSeen = false;
            // Watches for 1.5 seconds, since a mark may grow or blink; one bright flat piece at
            // one moment is enough. Flat means that corners A and C are equally high. The second
            // and third bytes of Left must add up to more than 300 of 510, and the lowest byte is
            // left out, so red alone doesn't count.
            for (var step = 0; step < 15; step++)
            {
                arena.Advance(0.1);
                foreach (var piece in arena.Runtime.Single<EffectStage>().Pieces(eye, arena.Runtime.Clock.Time))
                    isSeen |= piece.A.Y == piece.C.Y && (piece.Left >> 8 & 255) + (piece.Left >> 16 & 255) > 300;
            }

            // Removed at once, or its pieces would still be drawn while the next mark is judged.
            shown.DestroyNow();
            Assert.True(isSeen, mark.Name);
        });
    }

    /// <summary>
    /// The same flight ends in a different message for each kind. The buff of 3000 heals three
    /// tenths of 1000 life, 300, and shows on the friend because only that unit has life missing.
    /// </summary>
    [Theory]
    [InlineData(SceneObjReward.Type.SORT_Gold, "setInfo(0, 3000, Axe)")]
    [InlineData(SceneObjReward.Type.SORT_Item, "setInfo(2, 3000, Axe)")]
    [InlineData(SceneObjReward.Type.SORT_TowerExp, "setInfo(3, 3000, Axe)")]
    [InlineData(SceneObjReward.Type.SORT_Buff, "Chen heals 300")]
    public void ADropFliesToItsCollector(SceneObjReward.Type type, string expected)
    {
        var hero = arena.Dummy("Axe", ActorType.AT_Self, new Vector3(5, 0, 0));
        var friend = arena.Dummy("Chen", ActorType.AT_Friend, Vector3.Zero, static c => c.CurLife = 500);
        // The buff reaches the whole team, which it finds through TeamRoles.
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>([], ("TeamRoles", new Dictionary<int, ActorBase> { [1] = hero, [2] = friend }));
        GameManager.Instance.mFightFontUI = Witness.Of<IFightFontUI>(arena.Trace);
        var drop = new SceneObject("drop");
        hero.onDropEffect(drop, "Drop_Gold", new SceneObjReward(type, 3000));
        arena.Advance(1.3);
        // After 1.3 seconds the drop is already the hero's child but still 1 to 4 away from it.
        Assert.Equal(hero.Object, drop.Parent);
        Assert.InRange(drop.LocalPosition.Length(), 1, 4);
        arena.Advance(0.3);
        // On arrival, by 1.6 seconds, the drop goes back to the battle, switched off, and only
        // then is the reward told.
        Assert.Equal((arena.Battle.Object, false), (drop.Parent, drop.IsSwitchedOn));
        Assert.Equal(expected, arena.Trace[^1]);
    }

    [Fact]
    public void ADropIsNotLostWithItsCollector()
    {
        var told = new List<string>();
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(told);
        var hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        var drop = new SceneObject("drop");
        hero.onDropEffect(drop, "Drop_Blood", new SceneObjReward(SceneObjReward.Type.SORT_Buff, 2000));
        // The collector is taken away while the drop is still under way. The drop must still end
        // under the battle, and the fight's interface must still hear of it.
        hero.OnRecycle();
        GameObjectPoolMgr.Instance.Recycle(hero.Object);
        arena.Advance(1.6);
        Assert.Equal(arena.Battle.Object, drop.Parent);
        Assert.Contains("checkGatherInfo()", told);
    }
}
