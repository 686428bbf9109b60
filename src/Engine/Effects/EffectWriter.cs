/*
 * Turns playing effects into coloured quads for one camera. EffectStage calls Begin with the
 * camera's pose, then Write for each effect, farthest first, and reads Pieces at the end; the
 * quads gather in one buffer in the order of the calls. Write hands trails and swings to methods
 * of their own and other parts to WritePart, which finds the pieces alive now and throws their
 * Dice before a slash, beam or sprite is laid out. The eye kept by Begin turns bands and upright
 * sprites to the camera.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// Works out where each piece of an effect is at a moment. Nothing is stored between two moments: a piece follows from
/// its number and its age alone.
/// </summary>
internal sealed class EffectWriter
{
    private const float GoldenAngle = 2.39996f;

    /// <summary>In radians a second: five times to and fro.</summary>
    private const float FlickerSpeed = 32;

    /// <summary>
    /// Kept from round to round, so it grows only when a round needs more room than those before.
    /// Entries from count on are leftovers.
    /// </summary>
    private EffectQuad[] pieces = new EffectQuad[256];
    private int count;
    private Pose eye;
    private Vector3 eyeRight;
    private Vector3 eyeUp;

    /// <summary>
    /// Take this after the last Write: a later Add may move to a larger array, and the next round
    /// writes over the same one.
    /// </summary>
    public ReadOnlySpan<EffectQuad> Pieces => pieces.AsSpan(0, count);

    public void Begin(in Pose newEye)
    {
        count = 0;
        eye = newEye;
        eyeRight = Vector3.Transform(Vector3.UnitX, eye.Rotation);
        eyeUp = Vector3.Transform(Vector3.UnitY, eye.Rotation);
    }

    public void Write(ParticleEffect effect, double moment)
    {
        // Subtracted as doubles and only then cut to float, so that ages stay fine-grained late in
        // a long game.
        var time = (float)(moment - effect.Start);
        var place = effect.Raise(effect.Object.DrawnPose(moment));
        var tint = effect.DrawnLook.Color;
        var last = (float)(effect.End - effect.Start);
        var parts = effect.Effect!.Parts;
        // The index goes into the seed below, so that two like parts of one effect throw different
        // dice.
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            if (part.Kind == "trail")
                WriteTrail(part, effect, place, moment, tint);
            else if (part.Kind == "swing")
                WriteSwing(part, effect, moment, tint);
            else
                WritePart(part, effect, place, time, last, tint, effect.Seed + (uint)i * 7919);
        }
    }

    private void WritePart(
        EffectPart part, ParticleEffect effect, in Pose place, float time, float last, Color tint, uint seed)
    {
        var since = time - part.Delay;
        if (since < 0)
            return;
        // Skips turns whose longest-lived pieces are gone. With 24 turns a second, lives up to 0.7
        // and 1 second passed, (1 - 0.7) * 24 makes turn 7 the first, and the last is 23, the
        // smaller of 24 and Times - 1. Without a period there is only turn 0.
        var first = part.Period > 0 ? Math.Max(0, (int)((since - part.Seconds.Y) / part.Period)) : 0;
        var end = part.Period > 0 ? Math.Min((int)(since / part.Period), part.Times - 1) : 0;
        for (var turn = first; turn <= end; turn++)
        {
            var birth = part.Delay + turn * part.Period;
            // Past the effect's end no piece begins, but those born before it live out their time.
            if (birth > last)
                return;
            var home = part.Stays && effect.Trace is { } trace ? trace.At(effect.Start + birth, place) : place;
            for (var i = 0; i < part.Count; i++)
            {
                // The order of throws is part of a piece's look: life comes first, then size,
                // speed and direction. A throw added between them changes all that follow.
                var dice = new Dice(seed, (uint)(turn * part.Count + i));
                var life = dice.Between(part.Seconds);
                var age = time - birth;
                if (age >= life)
                    continue;
                var color = part.ColorAt(age / life) * tint;
                switch (part.Kind)
                {
                    case "slash":
                        WriteSlash(part, home, age / life, color);
                        break;
                    case "beam":
                        WriteBeam(part, home, age, life, color);
                        break;
                    default:
                        WriteSprite(part, home, age, life, turn * part.Count + i, color, ref dice);
                        break;
                }
            }
        }
    }

    private void WriteSprite(EffectPart part, in Pose home, float age, float life, int number, Color color, ref Dice dice)
    {
        var share = age / life;
        var grown = 1 - (1 - share) * (1 - share);
        // Growth is quick at first: at half its life a piece has come 0.75 of the way to its last
        // size. The result is half an edge, as the corners lie on both sides of the middle.
        var size = float.Lerp(part.Size.X, part.Size.Y, grown) * (1 + part.Vary * dice.Between(-1, 1)) * home.Scale.X / 2;
        var speed = dice.Between(part.Speed);
        var slowed = part.Drag > 0 ? MathF.Exp(-part.Drag * age) : 1;
        // Speed falls as exp(-Drag * age), and this is the way covered by then: with speed 6 and
        // drag 4 it nears 1.5 and goes no farther. Without drag the formula would divide by zero.
        var way = part.Drag > 0 ? speed * (1 - slowed) / part.Drag : speed * age;
        var direction = Vector3.Transform(Direction(part, number, ref dice), home.Rotation);
        var middle = home.Position + Vector3.Transform(part.At * home.Scale, home.Rotation) +
            direction * ((part.Start + way) * home.Scale.X);
        // Applied after the rotation, so that pieces fall along the world's Y however the object
        // is turned; a negative gravity lets smoke rise.
        middle.Y -= part.Gravity * age * age / 2;

        Vector3 right;
        Vector3 up;
        if (part.Stretch > 0)
        {
            var motion = direction * (speed * slowed);
            motion.Y -= part.Gravity * age;
            // Half the streak: at speed 6, stretch 0.06 and size 0.08 it is 0.18 + 0.08. The added
            // size keeps a slow piece from shrinking to nothing lengthwise.
            right = motion * (part.Stretch / 2) + motion.Unit() * size;
            up = Across(right, middle) * size;
            if (right == Vector3.Zero)
                (right, up) = (eyeRight * size, eyeUp * size);
        }
        else
        {
            if (!part.IsFlat)
                size *= Approach(ref middle, size);
            var angle = (part.IsTurned ? dice.Between(0, MathF.Tau) : 0) + dice.Between(part.Spin) * age;
            var (sin, cos) = MathF.SinCos(angle);
            var (x, y) = part.IsFlat
                ? (Vector3.Transform(Vector3.UnitX, home.Rotation), Vector3.Transform(Vector3.UnitZ, home.Rotation))
                : (eyeRight, eyeUp);
            right = (x * cos + y * sin) * size;
            up = (y * cos - x * sin) * size;

            // No flame keeps its shape for longer than a picture or two.
            if (part.Shape == EffectShape.Flame)
            {
                // The number shifts the phase, so that flames do not flicker in step. Middle and
                // height change together to keep the foot 1.2 below the old middle, while the tip
                // moves between 0.6 and 1.8 above it.
                var (sway, reach) = MathF.SinCos(age * FlickerSpeed + number * GoldenAngle);
                middle += up * (0.3f * reach);
                up = up * (1.2f + 0.3f * reach) + right * (0.3f * sway);
            }
        }

        AddSprite(part, middle, right, up, color);

        // A flame is hottest below.
        if (part.Shape == EffectShape.Flame)
            AddSprite(part, middle - up * 0.36f, right * 0.55f, up * 0.55f, Color.Between(color, Color.White.WithAlpha(color.A), 0.65f));
    }

    /// <summary>
    /// Right and up are half edges. The corners go round from lower left, in the order that
    /// EffectQuad gives to the shape's square.
    /// </summary>
    private void AddSprite(EffectPart part, Vector3 middle, Vector3 right, Vector3 up, Color color)
    {
        var packed = Pack(part, color);
        Add(new EffectQuad(middle - right - up, middle + right - up, middle + right + up, middle - right + up, packed, packed, part.Shape));
    }

    /// <summary>
    /// A piece that faces the eye stands for something round: it lies where the front of that would be, so that neither
    /// the ground nor a body cuts it in half.
    /// </summary>
    /// <returns>By how much it shrinks, to look as large as before.</returns>
    private float Approach(ref Vector3 middle, float radius)
    {
        var way = eye.Position - middle;
        // A piece of radius 1 at distance 10 moves 1 nearer and shrinks to 0.9, which looks the
        // same from 9 away. The limit of 0.5 keeps a close piece from reaching the eye.
        var share = MathF.Min(radius / MathF.Max(way.Length(), 0.01f), 0.5f);
        middle += way * share;
        return 1 - share;
    }

    /// <summary>Spreads the pieces of a burst evenly, so that none looks lopsided.</summary>
    private static Vector3 Direction(EffectPart part, int number, ref Dice dice)
    {
        var angle = number * GoldenAngle + dice.Between(-0.4f, 0.4f);
        var (sin, cos) = MathF.SinCos(angle);
        if (part.IsLevel)
            return new Vector3(cos, 0, sin);
        // Equal steps in height cover equal areas of a sphere. Each piece of a turn gets its own
        // band: 12 pieces with a spread of 180 degrees take bands of 1/6 between 1 and -1.
        var height = float.Lerp(1, MathF.Cos(part.Spread), (number % part.Count + dice.Between(0, 1)) / part.Count);
        var width = MathF.Sqrt(MathF.Max(0, 1 - height * height));
        // For a nearly upright direction the cross product with Y would be almost zero and give no
        // usable side.
        var side = MathF.Abs(part.Toward.Y) > 0.99f ? Vector3.UnitX : Vector3.Cross(Vector3.UnitY, part.Toward).Unit();
        var other = Vector3.Cross(part.Toward, side);
        return part.Toward * height + (side * cos + other * sin) * width;
    }

    /// <summary>A blade's way through the air: its head runs ahead, its tail follows and fades.</summary>
    private void WriteSlash(EffectPart part, in Pose home, float share, Color color)
    {
        const int Steps = 28;
        // The head starts at 0.36 of the arc once eased and arrives at 0.4 of the life; the tail
        // waits until 0.3 and catches up at the end, where nothing is left to draw.
        var head = MathF.Min(1, 0.2f + share / 0.5f);
        head = 1 - (1 - head) * (1 - head);
        var tail = Math.Clamp((share - 0.3f) / 0.7f, 0, 1);
        tail *= tail;
        if (head - tail < 0.01f)
            return;
        var turn = home.Rotation * part.Tilt;
        var middle = home.Position + Vector3.Transform(part.At * home.Scale, home.Rotation);
        Span<Vector3> edges = stackalloc Vector3[2 * (Steps + 1)];
        for (var i = 0; i <= Steps; i++)
        {
            var along = (float)i / Steps;
            var angle = part.Arc * (float.Lerp(tail, head, along) - 0.5f);
            var ray = Vector3.Transform(new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)), turn) * home.Scale.X;
            // Zero at both ends and widest about 0.61 of the way to the head. Rounding makes the
            // sine at the head slightly negative, and without the Max its root would be NaN.
            var width = part.Width * MathF.Sqrt(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(along, 1.4f))));
            edges[2 * i] = middle + ray * (part.Radius - width);
            edges[2 * i + 1] = middle + ray * part.Radius;
        }

        for (var i = 0; i < Steps; i++)
        {
            Add(new EffectQuad(edges[2 * i], edges[2 * i + 2], edges[2 * i + 3], edges[2 * i + 1],
                Pack(part, Faded(color, MathF.Sqrt((float)i / Steps))), Pack(part, Faded(color, MathF.Sqrt((i + 1f) / Steps))),
                part.Shape));
        }
    }

    private void WriteBeam(EffectPart part, in Pose home, float age, float life, Color color)
    {
        var start = home.Position + Vector3.Transform(part.At * home.Scale, home.Rotation);
        // Up is what a part has when its line names no direction, so a beam takes it to mean
        // forwards.
        var toward = part.Toward == Vector3.UnitY ? Vector3.UnitZ : part.Toward;
        var end = start + Vector3.Transform(toward, home.Rotation) * (part.Length * home.Scale.Z);
        // Swells to full width in 0.06 seconds, then thins out while trembling by 12 percent.
        // WritePart only passes ages below the life, so the root stays real.
        var swell = MathF.Min(1, age / 0.06f) * MathF.Sqrt(1 - age / life) * (1 + 0.12f * MathF.Sin(age * 90));
        var width = part.Width * swell * home.Scale.X / 2;
        WriteBand(part, start, end, width, width, color, color);
        WriteBand(part, start, end, width * 0.4f, width * 0.4f, Color.White.WithAlpha(color.A), Color.White.WithAlpha(color.A));
    }

    /// <summary>
    /// Runs from the object back through its trace, which must give the newest place first: share
    /// is the age reached so far, from 0 at the object to 1 at the ribbon's end.
    /// </summary>
    private void WriteTrail(EffectPart part, ParticleEffect effect, in Pose place, double moment, Color tint)
    {
        if (effect.Trace is not { } trace)
            return;
        var length = part.Seconds.Y;
        var from = place.Position + Vector3.Transform(part.At * place.Scale, place.Rotation);
        var share = 0f;
        for (var i = 0; i < trace.Count && share < 1; i++)
        {
            var (time, pose) = trace[i];
            var age = (float)(moment - time) / length;
            if (age <= share || time > effect.End)
                continue;
            var to = pose.Position + Vector3.Transform(part.At * pose.Scale, pose.Rotation);
            var next = MathF.Min(age, 1);
            // The last stretch is cut where the age is exactly 1: from share 0.8 to a place of age
            // 1.2, that is halfway.
            if (age > 1)
                to = Vector3.Lerp(from, to, (1 - share) / (age - share));
            WriteBand(part, from, to, part.Width * (1 - share) / 2, part.Width * (1 - next) / 2,
                part.ColorAt(share) * tint, part.ColorAt(next) * tint);
            (from, share) = (to, next);
        }
    }

    /// <summary>What a weapon has just cut through the air, worked out from the clip that swings it.</summary>
    private void WriteSwing(EffectPart part, ParticleEffect effect, double moment, Color tint)
    {
        const int Steps = 24;
        // An interrupted blow leaves nothing behind.
        if (!effect.Figure.Exists() || effect.Figure.ClipStart > effect.Start || effect.Figure.FindBlade(part.Bone) is not { } blade)
            return;
        var first = effect.Start + part.Delay;
        // With a span of 0.2 and a life of 0.13, the ribbon at 0.25 seconds reaches from 0.12 to
        // 0.2, and at 0.33 it is gone.
        var head = Math.Min(moment, first + part.Span);
        var tail = Math.Max(first, moment - part.Seconds.Y);
        if (tail >= head)
            return;
        // One pose serves all steps: the ribbon moves along with the figure, and only the clip is
        // looked at in the past.
        var place = effect.Figure.Object.DrawnPose(moment);
        var (from, to) = At(tail);
        for (var i = 1; i <= Steps; i++)
        {
            var (nextFrom, nextTo) = At(double.Lerp(tail, head, (double)i / Steps));
            Add(new EffectQuad(from, nextFrom, nextTo, to, ColorAt(i - 1), ColorAt(i), part.Shape));
            (from, to) = (nextFrom, nextTo);
        }

        (Vector3 From, Vector3 To) At(double time)
        {
            var (near, far) = effect.Figure.Sweep(blade, time);
            return (place.Position + Vector3.Transform(near * place.Scale, place.Rotation),
                place.Position + Vector3.Transform(far * place.Scale, place.Rotation));
        }

        uint ColorAt(int step)
        {
            // The newest end has the first colour and full opacity; the oldest has the last colour
            // and none.
            var share = (float)step / Steps;
            return Pack(part, Faded(part.ColorAt(1 - share) * tint, share));
        }
    }

    /// <summary>A ribbon between two points that turns its broad side to the camera.</summary>
    private void WriteBand(EffectPart part, Vector3 from, Vector3 to, float fromHalf, float toHalf, Color fromColor, Color toColor)
    {
        var across = Across(to - from, from);
        // A band without length, or seen exactly end-on, has no broad side to show.
        if (across == Vector3.Zero)
            return;
        Add(new EffectQuad(from - across * fromHalf, to - across * toHalf, to + across * toHalf, from + across * fromHalf,
            Pack(part, fromColor), Pack(part, toColor), part.Shape));
    }

    private Vector3 Across(Vector3 along, Vector3 at) => Vector3.Cross(along, eye.Position - at).Unit();

    private void Add(in EffectQuad piece)
    {
        if (count == pieces.Length)
            Array.Resize(ref pieces, count * 2);
        pieces[count++] = piece;
    }

    private static Color Faded(Color color, float share) => color.WithAlpha(color.A * share);

    private static uint Pack(EffectPart part, Color color)
    {
        // Half-opaque (1, 0.5, 0) packs to red 128, green 64 and blue 0, with 128 on top for smoke
        // and 0 for what glows. Clamping keeps a bright colour from spilling into the next byte.
        var alpha = Math.Clamp(color.A, 0, 1);
        return Byte(color.R * alpha) | Byte(color.G * alpha) << 8 | Byte(color.B * alpha) << 16 |
            (part.Glows ? 0 : Byte(alpha)) << 24;

        static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }

    /// <summary>Gives the same numbers for the same piece every time.</summary>
    private struct Dice(uint seed, uint number)
    {
        private uint state = (seed ^ number * 0x9E3779B9) * 0x85EBCA6B + 1;

        public float Between(Vector2 range) => Between(range.X, range.Y);

        /// <summary>
        /// An xorshift step, whose upper 24 bits make a share from 0 to just under 1. Each call
        /// changes the state, even when both ends are equal, so Dice is passed by ref: a copy would
        /// repeat its numbers.
        /// </summary>
        public float Between(float low, float high)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return low + (high - low) * (state >> 8) / (1 << 24);
        }
    }
}
