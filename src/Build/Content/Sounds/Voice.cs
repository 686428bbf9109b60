using Engine;

namespace Content;

/// <summary>
/// One kind of tone: a wave with a swell, a fade and a filter. Sounds are made of them, and music plays notes on them.
/// </summary>
public sealed class Voice
{
    private const int Stride = 32;

    private static readonly HashSet<string> Known =
    [
        "wave", "pitch", "length", "attack", "hold", "level", "pan", "low", "high", "peak", "vibrato", "ring", "detune", "noise",
        "at", "repeat", "every", "rise", "softer",
    ];

    private readonly Node node;
    private readonly Wave wave;
    private readonly float[] pitches;
    private readonly float attack;
    private readonly float hold;
    private readonly float level;
    private readonly float pan;
    private readonly float[] low;
    private readonly float high;
    private readonly float resonance;
    private readonly (float Rate, float Depth) vibrato;
    private readonly (float Ratio, float Strength) ring;
    private readonly float detune;
    private readonly float noise;

    public Voice(Node node)
    {
        this.node = node;
        foreach (var (key, _) in node.Attributes)
        {
            if (!Known.Contains(key))
                throw node.Error($"a {node.Kind} has no attribute \"{key}\"");
        }

        if (!Enum.TryParse(node.Text("wave", "sine"), true, out wave))
            throw node.Error($"there is no wave \"{node["wave"]}\"");
        pitches = [.. node.Text("pitch", "A4").Split(',').Select(p => Pitch.Read(p, node))];
        attack = MathF.Max(0.002f, node.Float("attack", 0.004f));
        hold = node.Float("hold");
        level = node.Float("level", 0.5f);
        pan = node.Float("pan");
        low = node.Floats("low");
        high = node.Float("high");
        resonance = node.Float("peak");
        vibrato = Pair("vibrato");
        ring = Pair("ring");
        detune = node.Float("detune");
        noise = node.Float("noise");
        Length = node.Float("length", 0.3f);
    }

    /// <summary>Seconds, with the fade.</summary>
    public float Length { get; }

    /// <summary>Lays one tone into a recording. Past the end it goes on from the start, so that music can loop.</summary>
    /// <param name="pitch">Stands for the voice's own; a glide keeps its proportions.</param>
    /// <param name="held">How long the note is held before it fades, when music says so.</param>
    public void Play(Recording recording, float time, float? pitch = null, float? held = null, float strength = 1, int seed = 1)
    {
        var start = (int)(time * Recording.Rate);
        var keep = held is { } h ? MathF.Min(h, hold > 0 ? float.MaxValue : 0) : hold;
        var length = (int)((held is null ? Length : keep + Length) * Recording.Rate);
        var fade = MathF.Max(0.01f, (held is null ? Length - keep : Length) / 5.5f);
        var rising = attack * Recording.Rate;
        var strings = detune > 0 ? 2 : 1;
        for (var part = 0; part < strings; part++)
        {
            var side = strings == 1 ? 0 : part * 2 - 1;
            var source = new Tone(wave, seed + part * 77, noise);
            var lowPass = new LowPass(resonance);
            var highPass = new LowPass(0);
            var shift = MathF.Pow(2, side * detune / 12) * (pitch ?? pitches[0]) / pitches[0];
            var (frequency, fading) = (0f, 1f);
            var fall = MathF.Exp(-1 / (fade * Recording.Rate));
            var holding = (int)(keep * Recording.Rate);
            for (var i = 0; i < length; i++)
            {
                // What moves slowly is worked out once for a few samples.
                if (i % Stride == 0)
                {
                    var (t, share) = (i / (float)Recording.Rate, i / (float)length);
                    frequency = Along(pitches, share) * shift;
                    if (vibrato.Depth > 0)
                        frequency *= 1 + vibrato.Depth * 0.06f * MathF.Min(1, t * 4) * MathF.Sin(MathF.Tau * vibrato.Rate * t);
                    lowPass.Tune(low.Length > 0 ? Along(low, share) : 0);
                    highPass.Tune(high);
                }

                var swell = i < rising ? i / rising * (2 - i / rising) : 1;
                if (i > holding)
                    fading *= fall;
                var ending = MathF.Min(1, (length - i) / (0.006f * Recording.Rate));
                var sample = source.Next(frequency, ring.Ratio, ring.Strength * fading);
                if (low.Length > 0)
                    sample = lowPass.Next(sample);
                if (high > 0)
                    sample -= highPass.Next(sample);
                recording.Add((start + i) % recording.Length, sample * swell * fading * ending * level * strength / strings, pan + side * 0.45f);
            }
        }
    }

    /// <summary>The value at a share of the way along some that lie in even steps, rising and falling by factors.</summary>
    private static float Along(float[] values, float share)
    {
        if (values.Length == 1)
            return values[0];
        var place = share * (values.Length - 1);
        var index = Math.Min((int)place, values.Length - 2);
        return values[index] * MathF.Pow(values[index + 1] / values[index], place - index);
    }

    private (float, float) Pair(string key) => node.Floats(key) switch
    {
        [] => default,
        [var first, var second] => (first, second),
        _ => throw node.Error($"{key} takes two numbers"),
    };
}
