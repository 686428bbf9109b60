using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// How the view of a battle frames a fight. It rises above it, lest somebody hide the hero or whom he strikes. It goes aside and steps
/// back, so that whoever fights near him is in the picture, and not below the buttons: only when somebody would leave the picture, and
/// a hero who fights takes a step or two without it. A player who leads him back down the road sees where he goes.
/// </summary>
internal sealed class FightFrame
{
    /// <summary>Who is farther from the hero doesn't count yet.</summary>
    private const float Reach = 11;

    /// <summary>The view goes no farther aside and back than that, and climbs a little for each metre back.</summary>
    private const float Widest = 5;
    private const float Farthest = 7;
    private const float Climb = 0.2f;

    /// <summary>By how many degrees it goes up around the hero above a fight, and how steeply it looks down at most.</summary>
    private const float Steepness = 18;
    private const float Steepest = 39;

    /// <summary>It looks down by no more than so many degrees more than before, lest whoever stands on a height leave the picture.</summary>
    private const float Tilt = 16;

    /// <summary>Rising takes as long as so many metres, and the way back so many seconds.</summary>
    private const float Ascent = 9;
    private const float Descent = 5;

    /// <summary>It rises for whoever is so near to the hero, and comes down after so many seconds without a fight: the next enemies may be on their way.</summary>
    private const float Melee = 6;
    private const float Peace = 5;

    /// <summary>
    /// What is free of the picture, in halves of it from its middle: low in it, the joystick and the buttons take their corners, and high in
    /// it, the heads of the team.
    /// </summary>
    private const float Bottom = -0.87f;
    private const float Side = 0.94f;
    private static readonly (float Top, float Side) joystick = (-0.28f, 0.67f);
    private static readonly (float Top, float Side) buttons = (-0.18f, 0.42f);
    private static readonly (float Bottom, float Side) heads = (0.05f, 0.65f);

    /// <summary>How far inside the picture, in halves of it, everybody is once the view has moved: the next step needs no other one.</summary>
    private const float Air = 0.17f;

    /// <summary>Who is seen has his middle in the picture.</summary>
    private const float Middle = 0.7f;

    /// <summary>The view comes nearer again once it has stood so much farther away than it need for so many seconds.</summary>
    private const float Excess = 2;
    private const float Patience = 2.5f;

    /// <summary>In metres a second, and by how much that changes within one.</summary>
    private const float Speed = 5;
    private const float Push = 12;

    /// <summary>How far the hero goes in a fight before the view does.</summary>
    private const float Leeway = 1.2f;

    /// <summary>
    /// Whoever has led him back so far sees so many metres before him, until he has gone up the road as far again. In a fight, each second
    /// takes a metre off that way: the view goes along with whoever runs, not with whoever goes round his enemy.
    /// </summary>
    private const float Return = 1.5f;
    private const float Outlook = 4;

    /// <summary>From the hero to himself, to all who fight near him, and to where he comes back to.</summary>
    private readonly List<Vector3> fighters = [];

    /// <summary>Nobody hides a giant, and from above his head would be beyond the picture.</summary>
    private bool hasGiant;

    /// <summary>Somebody fights next to the hero.</summary>
    private bool isMelee;

    /// <summary>How far aside and back the view is, and how far it goes.</summary>
    private Glide place;
    private Vector2 goal;
    private float excessTime;

    /// <summary>How far up it is and goes, and for how long nobody has fought near the hero.</summary>
    private Glide rise;
    private float height;
    private float peaceTime = Peace;

    /// <summary>How far the view is behind the hero's steps, and how far it may be.</summary>
    private Vector2 lag;
    private float leeway;
    private Vector3? lastStand;

    /// <summary>How far the player has led him back.</summary>
    private float wayBack;
    private bool isReturning;

    /// <summary>Called in every physics step.</summary>
    /// <param name="hero">Where he stands.</param>
    /// <param name="isSteered">By the player; else he goes by himself.</param>
    /// <param name="framing">Where the view stands without a fight, seen from the hero, and how many degrees it looks down.</param>
    /// <param name="opening">In degrees.</param>
    /// <param name="passed">Seconds since the last time.</param>
    /// <returns>The same of where it stands now.</returns>
    public (Vector3 Offset, float Angle) Follow(Vector3 hero, bool isSteered, (Vector3 Offset, float Angle) framing, float opening, float passed)
    {
        FindFighters(hero);
        StayBehind(hero, isSteered, passed);
        ChooseHeight(passed);
        if (isReturning)
            fighters.Add(new Vector3(0, 0, -Outlook));
        var shift = new Vector3(lag.X, 0, -lag.Y);

        // Its place suits the height that it is on its way to, or it would look for another one up there.
        var (offset, angle) = Raised(framing, height);
        Choose(new View(offset + shift, MathF.SinCos(angle * MathF.PI / 180), MathF.Tan(opening * MathF.PI / 360)), passed);
        place.Go(goal, passed);
        rise.Go(new Vector2(0, height), passed);
        (offset, angle) = Raised(framing);
        return (offset + shift + Away(place.Now), angle);
    }

    /// <summary>A view that has risen as far as this one.</summary>
    public (Vector3 Offset, float Angle) Raised((Vector3 Offset, float Angle) framing) => Raised(framing, rise.Now.Y);

    /// <summary>It turns around the hero, who hardly moves in the picture.</summary>
    private static (Vector3 Offset, float Angle) Raised((Vector3 Offset, float Angle) framing, float height)
    {
        var turn = Math.Clamp(Steepest - framing.Angle, 0, Steepness);
        var share = height / Ascent;
        return (Vector3.Transform(framing.Offset, Turn.FromDegrees(turn * share, 0, 0)), framing.Angle + MathF.Min(turn, Tilt) * share);
    }

    private static Vector3 Away(Vector2 place) => new(place.X, place.Y * Climb, -place.Y);

    private void FindFighters(Vector3 hero)
    {
        fighters.Clear();
        fighters.Add(default);
        hasGiant = false;
        var hasEnemy = false;
        foreach (var unit in LiveUnits.Current)
        {
            var way = unit.Object.Position - hero;
            if (unit.mIsAlive && way.Length() < Reach
                && unit is { mType: ActorType.AT_Enemy, mIsInvisibleState: false, mGhostState: false } or { mType: ActorType.AT_Friend, IsFighting: true })
            {
                fighters.Add(way);
                hasGiant |= unit.IsGiant;
                hasEnemy |= unit.mType == ActorType.AT_Enemy;
            }
        }

        isMelee = fighters.Exists(static way => way != default && way.Length() < Melee);
        if (!hasEnemy)
            return;

        // Friends stay in the picture on the way to their next enemy, too. A cart has none.
        foreach (var unit in LiveUnits.Current)
        {
            var way = unit.Object.Position - hero;
            if (unit is { mIsAlive: true, mType: ActorType.AT_Friend, IsFighting: false } && unit.IsJoinFight() && way.Length() < Reach)
                fighters.Add(way);
        }
    }

    private void ChooseHeight(float passed)
    {
        var isFight = !hasGiant && (peaceTime < Peace ? fighters.Count > 1 : isMelee);
        peaceTime = isFight ? 0 : peaceTime + passed;
        height = peaceTime < Peace ? Ascent : MathF.Max(0, height - passed * Ascent / Descent);
    }

    private void StayBehind(Vector3 hero, bool isSteered, float passed)
    {
        var way = hero - (lastStand ?? hero);
        lastStand = hero;
        var isFight = fighters.Count > 1;

        // Nobody walks farther than that in a step: it is another hero now.
        wayBack = isSteered && way.Length() < Leeway ? Math.Clamp(wayBack - way.Z - (isFight ? passed : 0), 0, Return) : 0;
        isReturning = wayBack == Return || isReturning && wayBack > 0;
        leeway = Math.Clamp(leeway + (isFight || goal != default && !isReturning ? passed : -passed), 0, Leeway);
        lag += new Vector2(-way.X, way.Z);
        if (lag.Length() > leeway)
            lag = Vector2.Normalize(lag) * leeway;
    }

    private void Choose(in View view, float passed)
    {
        var least = Nearest(view, default);
        var (left, right) = Room(view, goal.Y, Reach, 0);
        if (goal.X < left || goal.X > right)
            goal = Nearest(view, goal);
        excessTime = Vector2.Distance(goal, least) > (fighters.Count > 1 ? Excess : 0) ? excessTime + passed : 0;
        if (excessTime > Patience)
            (goal, excessTime) = (least, 0);
    }

    /// <summary>The place nearest to another one, and no nearer to the hero, that shows all fighters, or at least those next to him.</summary>
    private Vector2 Nearest(in View view, Vector2 from)
    {
        for (var reach = Reach; reach > 2; reach -= 2)
        {
            for (var back = from.Y; back <= Farthest; back += 0.5f)
            {
                var (left, right) = Room(view, back, reach, Air);
                if (left <= right)
                    return new(Math.Clamp(from.X, left, right), back);
            }
        }

        return from;
    }

    /// <summary>How far aside a view that stands so far back may go. Where it can't show everybody, the left end is beyond the right one.</summary>
    private (float Left, float Right) Room(in View view, float back, float reach, float air)
    {
        var (left, right) = (-Widest, Widest);
        var eye = view.Offset + Away(new Vector2(0, back)) - new Vector3(0, Middle, 0);
        for (var i = 0; i < fighters.Count; i++)
        {
            var fighter = fighters[i];
            if (fighter.Length() > reach)
                continue;
            var way = fighter - eye;
            var depth = (way.Z * view.Slope.Cos - way.Y * view.Slope.Sin) * view.Opening;
            var height = (way.Y * view.Slope.Cos + way.Z * view.Slope.Sin) / depth;
            if (depth <= 0 || height < Bottom + air)
                left = float.MaxValue;
            depth *= Screen.Aspect;
            left = MathF.Max(left, way.X - depth * Free(buttons));
            right = MathF.Min(right, way.X + depth * (height > heads.Bottom - air / 2 ? heads.Side - air : Free(joystick)));
            if (left > right)
            {
                // Dozens of places are tried in a step, and most fail by the same fighter: he comes first at the next one.
                fighters.RemoveAt(i);
                fighters.Insert(0, fighter);
                break;
            }

            float Free((float Top, float Side) corner) => (height < corner.Top + air / 2 ? corner.Side : Side) - air;
        }

        return (left, right);
    }

    /// <param name="Offset">Where it stands, seen from the hero.</param>
    /// <param name="Slope">Of its look down.</param>
    /// <param name="Opening">Half the height of what it sees a metre ahead.</param>
    private readonly record struct View(Vector3 Offset, (float Sin, float Cos) Slope, float Opening);

    /// <summary>A way that sets out and arrives softly.</summary>
    private struct Glide
    {
        private Vector2 speed;

        public Vector2 Now { get; private set; }

        public void Go(Vector2 end, float passed)
        {
            var way = end - Now;
            var left = way.Length();
            if (left <= speed.Length() * passed || left < 0.001f)
            {
                (Now, speed) = (end, default);
                return;
            }

            var change = way / left * MathF.Min(Speed, MathF.Sqrt(Push * left)) - speed;
            speed += change.Length() > Push * passed ? Vector2.Normalize(change) * Push * passed : change;
            Now += speed * passed;
        }
    }
}
