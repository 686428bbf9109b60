/*
 * Checks where the view goes, how steeply it looks and what it makes faint, in a battle with one
 * hero. The constructor builds a rig with the eye half a metre above it, hands it to SceneManager
 * and makes the hero the main character. The tests then move units or call CameraManager, let time
 * pass, and compare the rig with the hero's place plus a fixed offset. Whether somebody is in the
 * picture is asked of the eye, as fractions of its width and height. Frames last a thirtieth of a
 * second, which the tests that count frames rely on.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// Where the rig rests, seen from the hero. Its length, about 11.5, is also the distance the
    /// rig keeps when it rises above a fight.
    /// </summary>
    private static readonly Vector3 behind = new(0, 5.7f, -10);

    private readonly Arena arena = new();
    private readonly GameCamera rig;
    private readonly Camera eye;
    /// <summary>
    /// Not readonly, because one test leads another unit; Go and IsAheadSeen read this field and so
    /// follow the change.
    /// </summary>
    private ActorBase hero;

    public CameraTests()
    {
        var obj = new SceneObject("GameCamera");
        eye = new SceneObject("eye", obj) { Tag = Camera.MainTag, LocalPosition = new Vector3(0, 0.5f, 0) }.Add<Camera>();
        rig = obj.Add(new GameCamera { mCameraList = [eye] });
        SceneManager.Instance.mGameCamera = rig;
        // The value is dropped: the property is read only for what the access itself brings about.
        _ = GameUpdate.Instance;
        hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        arena.Battle.mainCharacter = hero.Object;
        // The rig has to stand at its resting place when the constructor ends, since the first
        // test compares it before time passes.
        View.setCameraPosition(Vector3.Zero);
    }

    private static CameraManager View => CameraManager.Instance;

    public void Dispose() => arena.Dispose();

    [Fact]
    public void TheViewFollowsTheHeroSoftly()
    {
        Assert.Equal(behind, rig.Object.Position);
        Assert.Equal(26, rig.Object.Degrees.X, 0.01f);
        Assert.Equal(40, eye.FieldOfView);
        hero.Object.Position = new Vector3(10, 0, 0);
        // Nothing but the view itself brings the field of view back to 40, within the 1.1 seconds
        // that follow.
        eye.FieldOfView = 46;
        arena.Advance(0.1);
        // After a tenth of a second the rig has made 5 to 9 of the 10 metres: it neither jumps nor
        // lags far behind.
        Assert.InRange(rig.Object.Position.X, 5, 9);
        arena.Advance(1);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);
        Assert.Equal(40, eye.FieldOfView);

        // With this off the rig stays near 10 while the hero is back at zero, and the goal that
        // CameraManager reports is the zero vector.
        Global.OpenAI = false;
        hero.Object.Position = Vector3.Zero;
        arena.Advance(1);
        Assert.Equal(10, rig.Object.Position.X, 0.1f);
        Assert.Equal(Vector3.Zero, View.GetTargetCameraPos());
        Global.OpenAI = Global.recordVideoState = true;
        arena.Advance(2);
        // Recording has a pose of its own: about 2 metres higher and 0.9 nearer than the usual
        // one, and steeper, with 37.6 degrees instead of 26.
        Assert.Equal(new Vector3(0, 7.728f, -9.12f), rig.Object.Position, Near);
        Assert.Equal(37.6f, rig.Object.Degrees.X, 0.01f);
    }

    [Fact]
    public void TheViewComesToRestWhereTheHeroStands()
    {
        hero.Object.Position = new Vector3(10, 0, 0);
        arena.Advance(1);
        // Compared without tolerance on purpose: the rig must arrive within the second, not creep
        // towards its goal for ever.
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position);
    }

    [Fact]
    public void TheViewStepsNearerToAHeroBehindWhomThereIsNoRoom()
    {
        // Room limits the distance from the middle of the map, measured on the ground. The usual
        // place (9, -16) would be 18.4 away; at (9, -12) it is exactly 15, so the rig comes 4
        // metres nearer and has to look down more steeply.
        rig.Room = 15;
        hero.Object.Position = new Vector3(9, 0, -6);
        arena.Advance(1.5);
        Assert.Equal(new Vector3(9, 5.7f, -12), rig.Object.Position, Near);
        Assert.InRange(rig.Object.Degrees.X, 35, 45);

        // Nor does it go into the wall beside him for somebody who fights there.
        arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(13, 0, -7));
        arena.Advance(3);
        // Height is taken out before measuring, as the limit concerns the ground only. The
        // hundredth above 15 allows for rounding.
        Assert.InRange((rig.Object.Position with { Y = 0 }).Length(), 10, 15.01f);
    }

    /// <summary>Behind him, the picture ends after three metres, and at its sides are the joystick and the buttons.</summary>
    [Theory]
    [InlineData(0, -5)]
    [InlineData(-5, -3)]
    [InlineData(5, -3)]
    public void WhoeverFightsNearTheHeroIsInThePictureUntilHeFalls(float x, float z)
    {
        var place = new Vector3(x, 0, z);
        arena.Advance(1);
        // Proves that the place is outside the picture at rest; without this the later check would
        // pass even if the view never moved.
        Assert.False(IsSeen());
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, place);
        arena.Advance(3);
        Assert.True(IsSeen());
        // The reported goal stays the usual place behind the hero, even though the rig itself has
        // left it to show the enemy.
        Assert.Equal(hero.Object.Position + behind, View.GetTargetCameraPos());
        enemy.mIsAlive = false;
        // The view waits for further enemies before it goes back, so a few seconds would be too
        // short here.
        arena.Advance(12);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position);

        // Asks for a point one metre above the ground. Y grows upwards, so 0.05 is just above the
        // lower edge; the bounds of X keep the sides free.
        bool IsSeen() => eye.ToView(place + Vector3.UnitY) is { X: > 0.15f and < 0.72f, Y: > 0.05f };
    }

    /// <summary>A cart has no enemy, and needs no room in the picture.</summary>
    [Fact]
    public void FriendsAreInThePictureOnTheWayToTheirEnemy()
    {
        var place = new Vector3(-4, 0, -4);
        var friend = arena.Dummy("Zeus", ActorType.AT_Friend, place);
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 3));
        arena.Advance(3);
        // An enemy stands only 3 metres from the hero, yet a friend without a target isn't worth
        // moving the view for.
        Assert.False(IsSeen());
        // The target alone makes the difference: nobody has moved since the last check.
        friend.AttackTarget = enemy.Object;
        arena.Advance(3);
        Assert.True(IsSeen());

        // Once nobody is left to fight, the view comes back.
        enemy.mIsAlive = false;
        arena.Advance(12);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);

        bool IsSeen() => eye.ToView(place + Vector3.UnitY).Y > 0.05f;
    }

    /// <summary>High in the picture, the heads of the team lie over the left corner.</summary>
    [Fact]
    public void NobodyFightsBelowTheHeadsOfTheTeam()
    {
        var place = new Vector3(-8, 0, 5);
        arena.Advance(1);
        Assert.True(IsHidden());
        arena.Dummy("Doom", ActorType.AT_Enemy, place);
        arena.Advance(3);
        Assert.False(IsHidden());

        // The upper left corner: less than 0.18 from the left and more than 0.54 from below.
        bool IsHidden() => eye.ToView(place + Vector3.UnitY) is { X: < 0.18f, Y: > 0.54f };
    }

    /// <summary>He walked towards the player at the lowest edge of the picture, and past what he was looking for.</summary>
    [Fact]
    public void WhoeverComesBackSeesWhereHeGoes()
    {
        // A flatter angle shows less ground before the hero. It tilts the rig but doesn't move its
        // resting place, which is why the end of the test can still compare with the usual offset.
        View.mAngle = 20;
        Go(-0.13f);
        Assert.True(IsAheadSeen());

        // Also while he looks around there.
        hero.Object.Position += new Vector3(0.5f, 0, 0.5f);
        // A step of 0.7 metres up the road isn't a change of direction, so even five seconds later
        // the view must still show what lies ahead. The longer walk below is one.
        arena.Advance(5);
        Assert.True(IsAheadSeen());
        Go(0.13f);
        arena.Advance(8);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);
    }

    [Fact]
    public void WhoeverRunsFromAFightSeesWhereHeGoes()
    {
        arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 2));
        arena.Advance(3);
        // Taken once the view has risen above the fight, so that the slow walk is compared with
        // this height and not with the one at rest.
        var height = rig.Object.Position.Y;

        // Whoever goes round his enemy stays near.
        Go(-0.04f);
        // He has come 2.4 metres nearer to the camera in two seconds, which is too slow to count
        // as running away; the 7.8 metres of the next walk are enough.
        Assert.Equal(height, rig.Object.Position.Y, 0.01f);
        Go(-0.13f);
        Assert.True(IsAheadSeen());
    }

    [Fact]
    public void TheViewStaysNearWhereNobodyHasLedTheHeroBack()
    {
        View.mAngle = 20;
        // The new hero stands 5 metres nearer to the camera than the old one, so the change of
        // hero looks like a way back, though nobody walked it.
        hero = arena.Dummy("Zeus", ActorType.AT_Friend, new Vector3(0, 0, -5));
        arena.Battle.mainCharacter = hero.Object;
        arena.Advance(3);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);

        // He fights by himself now.
        hero.Object.Add<AIOnCharacter>().IsEnabled = false;
        Go(-0.13f);
        arena.Advance(3);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);
    }

    /// <summary>From above, his head would be beyond the picture.</summary>
    [Fact]
    public void TheViewStaysBelowAGiantWhoeverFightsBesideHim()
    {
        arena.Place("heroes/hollok", "Hollok", ActorType.AT_Enemy, new Vector3(0, 0, 5));
        arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 3));
        arena.Advance(3);
        // An enemy 3 metres away would otherwise raise the view to 39 degrees; beside the giant it
        // keeps its 26.
        Assert.Equal(26, rig.Object.Degrees.X, 0.01f);
    }

    [Fact]
    public void TheViewRisesAboveAFightAndWaitsThereForTheNextEnemies()
    {
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 8));
        // Eight metres are too far to raise the view, three are near enough.
        Assert.Equal(26, AngleAfter(3));
        enemy.Object.Position = new Vector3(0, 0, 3);
        Assert.Equal(39, AngleAfter(3));
        // The rig rises on an arc around the hero: its angle changes, its distance from him
        // doesn't.
        Assert.Equal(behind.Length(), Vector3.Distance(hero.Object.Position, rig.Object.Position), 0.01f);

        // Who keeps at a distance now is still fought.
        enemy.Object.Position = new Vector3(0, 0, 8);
        Assert.Equal(39, AngleAfter(6));
        enemy.mIsAlive = false;
        // Four seconds after the last enemy fell the view is still up; after twelve it is back.
        Assert.Equal(39, AngleAfter(4));
        Assert.Equal(26, AngleAfter(8));

        // Where it looks down steeply anyway, it needn't rise as far.
        View.mAngle = 33;
        enemy.mIsAlive = true;
        enemy.Object.Position = new Vector3(0, 0, 3);
        // The rise depends on the angle it starts from: 13 degrees from 26, but only 6 from 33, so
        // both end at 39. From 20 it is 16 and ends at 36.
        Assert.Equal(39, AngleAfter(3));
        View.mAngle = 20;
        Assert.Equal(36, AngleAfter(1));
        View.mAngle = 26;
        Assert.Equal(39, AngleAfter(1));

        // For the last blow it stays there.
        View.onLastHit(hero.Object.Position);
        Assert.Equal(39, AngleAfter(1));
        Assert.Equal(behind.Length(), Vector3.Distance(hero.Object.Position, rig.Object.Position), 0.01f);

        float AngleAfter(double seconds)
        {
            arena.Advance(seconds);
            // Rounding to two decimals lets the tests compare exact numbers. Each call also lets
            // time pass, so the order of the checks is part of the test.
            return MathF.Round(rig.Object.Degrees.X, 2);
        }
    }

    [Fact]
    public void TheHeroIsSeenThroughWhoeverStandsBeforeHim()
    {
        var friend = arena.Dummy("Doom", ActorType.AT_Friend, Vector3.Zero);
        var figure = friend.Object.GetInChildren<ModelRenderer>().Single();
        // Close before him on the camera's side and a little to the right, so that the figure
        // covers him.
        var before = new Vector3(0.2f, 0, -1);
        Assert.Equal(1, OpacityAt(new Vector3(1, 0, -1)));
        Assert.Equal(1, OpacityAt(new Vector3(0, 0, 1)));
        // Four metres before him the line from the eye, which is about 6 metres up, already passes
        // over the friend's head.
        Assert.Equal(1, OpacityAt(new Vector3(0, 0, -4)));
        Assert.Equal(0.5f, OpacityAt(before));
        Assert.Equal(1, OpacityAt(new Vector3(0, 0, 1)));

        // Who runs past him doesn't flicker, nor does who steps aside for a moment.
        Assert.Equal(1, OpacityAt(before, 0.25));
        // The result doesn't matter here: the call only makes the friend faint again for the next
        // check.
        OpacityAt(before);
        // Faintness comes and goes with a delay: a quarter of a second before him isn't enough to
        // begin it, and a fifth beside him not enough to end it.
        Assert.Equal(0.5f, OpacityAt(new Vector3(1, 0, -1), 0.2));

        // Whoever is led now is seen as he is.
        arena.Battle.mainCharacter = friend.Object;
        Assert.Equal(1, OpacityAt(before));
        arena.Battle.mainCharacter = hero.Object;
        OpacityAt(before);
        friend.Object.SetActive(false);
        // No time passes in between, so switching the friend off must restore the figure at once;
        // otherwise it would come back faint.
        Assert.Equal(1, figure.Opacity);

        // A second and a half is long enough for the delay and the change, so the default gives
        // the final value.
        float OpacityAt(Vector3 place, double seconds = 1.5)
        {
            friend.Object.Position = place;
            arena.Advance(seconds);
            return figure.Opacity;
        }
    }

    /// <summary>From above a fight, one sees the hero's chest over the head of somebody who may still hide half of him.</summary>
    [Theory]
    [InlineData("Doom", "Nessaro", 0, -1.2f, true)]
    [InlineData("Doom", "Nessaro", 0, -1.9f, false)]
    [InlineData("Nessaro", "Doom", 0, -1.3f, true)]
    [InlineData("Nessaro", "Doom", 0.45f, -1, true)]
    [InlineData("Nessaro", "Doom", 0.8f, -1, false)]
    public void WhoeverHidesOnlyTheHerosLegsOrAnArmIsNotSeenThrough(string steered, string other, float x, float z, bool isFaint)
    {
        arena.Battle.mainCharacter = arena.Place($"heroes/{steered}", steered, ActorType.AT_Self, Vector3.Zero).Object;
        // This enemy is there only to raise the view to 39 degrees, on which the cases depend:
        // from there a friend 1.2 metres before Doom hides him, and one at 1.9 doesn't.
        arena.Dummy("Zeus", ActorType.AT_Enemy, new Vector3(0, 0, 3));
        var friend = arena.Place($"heroes/{other}", other, ActorType.AT_Friend, new Vector3(x, 0, z));
        arena.Advance(3);
        Assert.Equal(39, rig.Object.Degrees.X, 0.01f);
        // A figure may have several renderers, and none may differ from the rest.
        Assert.All(friend.Object.GetInChildren<ModelRenderer>(), figure => Assert.Equal(isFaint ? 0.5f : 1, figure.Opacity));
    }

    [Fact]
    public void AWallIsSeenThroughWhileItHidesSomebody()
    {
        var wall = new SceneObject("wall") { Layer = 15, Position = new Vector3(0, 0, -4) }.Add<ModelRenderer>();
        // Two metres wide and nine high, 4 metres before the hero: it covers him at 0, and at 9 he
        // and the view are well to its side.
        wall.Add<BoxCollider>().Size = new Vector3(2, 9, 1);
        Assert.Equal(0.5f, StrengthWithTheHeroAt(0));
        Assert.Equal(1, StrengthWithTheHeroAt(9));
        Assert.Equal(0.5f, StrengthWithTheHeroAt(0));
        hero.Object.SetActive(false);
        // Checked without letting time pass: the wall must be restored in the moment the hero is
        // switched off.
        Assert.Equal(1, wall.Look.Color.A);

        float StrengthWithTheHeroAt(float x)
        {
            hero.Object.Position = new Vector3(x, 0, 0);
            arena.Advance(1);
            return wall.Look.Color.A;
        }
    }

    /// <summary>Where it went, the player would know where they are.</summary>
    [Fact]
    public void TheViewBetraysNobodyWhoHides()
    {
        // Both start far outside the fight, so the view hasn't turned to them before they hide.
        // Only then are they moved to places that would otherwise attract it.
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 50));
        var ghost = arena.Dummy("Zeus", ActorType.AT_Enemy, new Vector3(0, 0, 50));
        arena.Advance(0.1);
        enemy.Add<invisibleState>().setState(9);
        ghost.Add<ActorGhostState>().setState(9);
        (enemy.Object.Position, ghost.Object.Position) = (new Vector3(0, 0, -5), new Vector3(5, 0, -3));
        arena.Advance(3);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position);
        // Only one of the two shows himself, and he is enough to raise the rig by more than a
        // metre.
        enemy.Get<invisibleState>()!.onStateEnd();
        arena.Advance(3);
        Assert.True(rig.Object.Position.Y > behind.Y + 1);
    }

    [Fact]
    public void TheViewRestsWhileThoseWhoFightTakeAStep()
    {
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(1, 0, -5));
        // The view has to settle first, since the comparison below allows no tolerance.
        arena.Advance(5);
        var rest = rig.Object.Position;
        foreach (var way in (ReadOnlySpan<Vector3>)[new(-1, 0, 0), new(0, 0, 1), new(0.6f, 0, -0.6f)])
        {
            enemy.Object.Position += way;
            // The hero moves half as far in the opposite direction, at most half a metre at a
            // time. The steps add up, and the rig must not stir for them.
            hero.Object.Position -= way / 2;
            arena.Advance(1);
            Assert.Equal(rest, rig.Object.Position);
        }

        // Who runs away is followed.
        hero.Object.Position = new Vector3(0, 0, 12);
        arena.Advance(12);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void AfterShakesEverythingIsWhereItWas(bool first, bool second)
    {
        // The greatest distance of the eye from its resting place so far. It is never set back,
        // and only the first shake is checked with it.
        var farthest = 0f;
        View.ShakeCamera(0.2f, 0.4f, 3, first);
        Watch(0.2);
        Assert.True(farthest > 0.02f);
        // The second shake may meet the remains of the first. Whatever it takes for the resting
        // place then must not be a shaken one, or the view would stay displaced.
        View.ShakeCamera(0.2f, 0.4f, 3, second);
        Watch(0.7);
        // Rig and eye are checked separately, because an offset left in one could hide an opposite
        // one in the other.
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);
        Assert.Equal(new Vector3(0, 0.5f, 0), eye.Object.LocalPosition);
        arena.Advance(1);
        Assert.Equal(40, eye.FieldOfView);

        void Watch(double seconds)
        {
            for (var i = 0; i < seconds * 30; i++)
            {
                // Goes frame by frame so that no peak is missed: 0.2 seconds are 6 frames.
                arena.Runtime.Advance();
                // Adds the places of rig and eye, so the shake is noticed whichever of them it
                // moves.
                farthest = MathF.Max(farthest, Vector3.Distance(behind + new Vector3(0, 0.5f, 0), rig.Object.Position + eye.Object.LocalPosition));
            }
        }
    }

    [Fact]
    public void TheEndOfAShakeDoesNotPullTheViewToARunningHero()
    {
        var lag = Run(30);
        View.ShakeCamera(0.15f, 0.15f, 1, false);
        // Six frames are 0.2 seconds, enough for the shake to end. If its end set the rig to its
        // goal, the lag behind the running hero would vanish; it may change by a millimetre at
        // most.
        Assert.Equal(lag, Run(6), 0.001f);

        float Run(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                hero.Object.Position += new Vector3(0.13f, 0, 0);
                arena.Runtime.Advance();
            }

            return hero.Object.Position.X - rig.Object.Position.X;
        }
    }

    [Fact]
    public void AShakeThatAnotherMapInterruptsLeavesItsViewInPlace()
    {
        View.ShakeCamera(0.2f, 0.4f, 3, true);
        arena.Advance(0.1);
        var next = new SceneObject("next eye", new SceneObject("next")) { LocalPosition = Vector3.UnitY };
        // The new camera takes over while the shake runs. If the shake then wrote its remembered
        // place to the current eye, this one would lose its own.
        SceneManager.Instance.mGameCamera = next.Parent!.Add(new GameCamera { mCameraList = [next.Add<Camera>()] });
        arena.Advance(1);
        Assert.Equal(Vector3.UnitY, next.LocalPosition);
    }

    [Fact]
    public void TheLastBlowIsShownSlowlyBeforeTheVictory()
    {
        var told = new List<string>();
        // The witness writes down each call made to it as text, which tells when the victory is
        // announced.
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>(told);
        (Global.recordingBattle, Global.battleRecord) = (true, new BattleRecord(1));
        // An unusual speed from before, so the test shows that the last blow sets its own speed
        // and leaves the normal one behind.
        arena.Runtime.Clock.TimeScale = 2;
        View.onLastHit(new Vector3(5, 0, -5));
        Assert.Equal((false, true), (Global.recordingBattle, Global.battleRecord!.EndTime > 1));
        var began = arena.Runtime.Clock.Time;
        arena.Advance(2);
        Assert.Empty(told);
        Assert.True(View.IsLastHitState);
        Assert.Equal(new Vector3(5, 0, -5) + behind, rig.Object.Position);
        // Two seconds for the player are only 0.4 on the clock of the game, a fifth of the normal
        // speed.
        Assert.Equal(0.4, arena.Runtime.Clock.Time - began, 0.05);
        arena.Advance(0.1);
        Assert.Equal(["onPlayDungeonWinAnim()"], told);
        Assert.Equal((false, 1), (View.IsLastHitState, arena.Runtime.Clock.CurrentScale));

        // The player's hero, who stands far before it, is in the picture.
        View.onLastHit(new Vector3(5, 0, 8));
        Assert.True(Camera.Main!.ToView(hero.Object.Position).Y > 0.1f);

        // Whoever leaves in the meantime takes nothing of it along.
        Battle.Begin().Dungeon = arena.Battle.Dungeon;
        arena.Advance(3);
        Assert.Single(told);
        Assert.Equal((false, 1), (View.IsLastHitState, arena.Runtime.Clock.CurrentScale));
    }

    [Fact]
    public void ScriptsMoveTheView()
    {
        var listener = new SceneObject().Add<Listener>();
        // From 350 to 0 the short way leads up through 360. Halfway the angle must be between 351
        // and 359; the long way would pass 180.
        rig.Object.Degrees = new Vector3(26, 350, 0);
        View.setCameraMoveTo(new Vector3(3, 4, 5), new Vector3(10, 0, 0), listener.Object, 1.2f);
        arena.Advance(0.6);
        Assert.InRange(rig.Object.Degrees.Y, 351, 359);
        arena.Advance(1);
        Assert.True(listener.IsTold);
        Assert.Equal(new Vector3(3, 4, 5), rig.Object.Position, Near);
        Assert.Equal(10, rig.Object.Degrees.X, 0.01f);

        // Setting this sends the view back to the hero after a scripted move.
        View.mCameraFollow = true;
        arena.Advance(1);
        Assert.Equal(hero.Object.Position + behind, rig.Object.Position, Near);

        // The way back is as soft as any other, also to a fight above which it has risen.
        View.setCameraMoveTo(new Vector3(3, 4, 5), new Vector3(10, 0, 0), null, 0.5f);
        arena.Advance(1);
        arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 3));
        View.mCameraFollow = true;
        arena.Advance(0.1);
        // On its way from 10 to 39 degrees: a jump to the end would show 39 already.
        Assert.InRange(rig.Object.Degrees.X, 15, 24);
        arena.Advance(3);
        Assert.Equal(39, rig.Object.Degrees.X, 0.01f);
        View.setCameraMoveTo(new Vector3(3, 4, 5), new Vector3(10, 0, 0), null, 0.5f);
        arena.Advance(1);
        View.mCameraFollow = true;
        arena.Advance(0.1);
        // Again from 10 degrees, but the fight was there before the move, so a tenth of a second
        // brings the view further than the first time.
        Assert.InRange(rig.Object.Degrees.X, 25, 37);
        arena.Advance(1);
        Assert.Equal(behind.Length(), Vector3.Distance(hero.Object.Position, rig.Object.Position), 0.01f);
        Assert.Equal(39, rig.Object.Degrees.X, 0.01f);
    }

    [Fact]
    public void AGreyViewFollowsNobody()
    {
        var mover = rig.Object.Add<ScreenMove>();
        View.InitCameraSet();
        Assert.False(mover.IsEnabled);
        View.ChangeCameraGray();
        // Turning grey also takes the main character away, so there is nobody left to follow, and
        // enables the mover that InitCameraSet had switched off.
        Assert.Equal((true, true, null), (eye.IsGrey, mover.IsEnabled, arena.Battle.mainCharacter));
        View.mGrayEffect!.Destroy();
        // The eye gets its colours back and the field is cleared only as time passes, not
        // necessarily in the call to Destroy.
        arena.Advance(0.1);
        Assert.Equal((false, null), (eye.IsGrey, View.mGrayEffect));
    }

    /// <summary>Two seconds up the road, or down.</summary>
    private void Go(float step)
    {
        // One small step per frame makes it a walk; a single jump would show the view no
        // direction. With 0.13 he gets 7.8 metres far, with 0.04 only 2.4. Negative steps lead
        // towards the camera.
        for (var steps = 0; steps < 60; steps++)
        {
            hero.Object.Position += new Vector3(0, 0, step);
            arena.Runtime.Advance();
        }
    }

    /// <summary>
    /// Only the lower edge matters: the point lies 4 metres before him on the camera's side, which
    /// is where the picture ends first.
    /// </summary>
    private bool IsAheadSeen() => eye.ToView(hero.Object.Position + new Vector3(0, 0.7f, -4)).Y > 0.05f;

    /// <summary>
    /// Five centimetres, for views that are still on the last bit of their way; handed to
    /// Assert.Equal as the comparison.
    /// </summary>
    private static bool Near(Vector3 expected, Vector3 actual) => Vector3.Distance(expected, actual) < 0.05f;

    private sealed class Listener : Component
    {
        public bool IsTold { get; private set; }

        /// <summary>
        /// Reached through the object that is handed to setCameraMoveTo, once the move has ended.
        /// </summary>
        public void OnAnimationEnd() => IsTold = true;
    }
}
