using System.Numerics;

namespace Engine;

/// <summary>One layer of an effect, as described.</summary>
internal sealed class EffectPart
{
    /// <summary>What each kind of part looks like when its line says nothing else; also the words that a line may use.</summary>
    private const string Defaults = """
        any at=0,0,0 delay=0 seconds=0.5 colors=ffffff,ffffff00 glow=yes stays=no size=0.2 count=1 rate=0 for=0 loops=no speed=0 toward=0,1,0 spread=180 level=no from=0 gravity=0 drag=0 spin=0 turn=no stretch=0 flat=no vary=0 radius=1 arc=0 width=0.3 length=0 tilt=0,0,0 on="" shape=Soft
        burst shape=Spark count=12 seconds=0.25,0.5 size=0.16,0.04 speed=3,6 drag=4 stretch=0.06 vary=0.3
        stream shape=Soft rate=24 for=1 seconds=0.4,0.7 size=0.25,0.05 speed=0.2,0.6 stays=yes vary=0.3 turn=yes
        glow shape=Soft seconds=0.35 size=0.8,1.4
        smoke shape=Puff count=7 seconds=0.6,1 size=0.35,0.9 speed=0.5,1.2 drag=3 gravity=-0.6 turn=yes spin=-40,40 glow=no colors=d8d2c8c0,b8b0a800 vary=0.3
        ring shape=Ring flat=yes seconds=0.45 size=0.6,4
        slash shape=Blade seconds=0.26 radius=1.5 arc=170 width=0.7
        beam shape=Ray seconds=0.5 length=6 width=0.4
        trail shape=Ray seconds=0.3 width=0.25 stays=yes
        swing shape=Blade seconds=0.13 for=0.2
        """;

    private static readonly Dictionary<string, Node> defaults = NodeReader.Read(Defaults, "effect parts").ToDictionary(static n => n.Kind);

    private readonly Node own;
    private readonly Node kind;

    public EffectPart(Node node)
    {
        own = node;
        kind = node.Kind != "any" && defaults.TryGetValue(node.Kind, out var known)
            ? known
            : throw node.Error($"an effect has no part \"{node.Kind}\"");
        foreach (var (key, _) in node.Attributes)
        {
            if (!defaults["any"].Has(key))
                throw node.Error($"\"{key}\" says nothing about a part");
        }

        Kind = node.Kind;
        At = From("at").Vector3("at");
        Delay = From("delay").Float("delay");
        Seconds = Range("seconds");
        Size = Range("size");
        Speed = Range("speed");
        Spin = Range("spin") * (MathF.PI / 180);
        Toward = From("toward").Vector3("toward").Unit();
        Tilt = Turn.FromDegrees(From("tilt").Vector3("tilt"));
        Spread = From("spread").Float("spread") * MathF.PI / 180;
        Start = From("from").Float("from");
        Gravity = From("gravity").Float("gravity");
        Drag = From("drag").Float("drag");
        Stretch = From("stretch").Float("stretch");
        Vary = From("vary").Float("vary");
        Radius = From("radius").Float("radius");
        Arc = From("arc").Float("arc") * MathF.PI / 180;
        Width = From("width").Float("width");
        Length = From("length").Float("length");
        Glows = From("glow").Bool("glow");
        Stays = From("stays").Bool("stays");
        IsLevel = From("level").Bool("level");
        IsFlat = From("flat").Bool("flat");
        Colors = ReadColors(From("colors"));
        Shape = Enum.TryParse<EffectShape>(From("shape")["shape"], ignoreCase: true, out var shape)
            ? shape
            : throw node.Error($"there is no shape \"{node["shape"]}\"");

        // Flames stand upright of themselves.
        IsTurned = (own.Has("turn") || Shape != EffectShape.Flame) && From("turn").Bool("turn");
        Bone = From("on").Text("on");
        Count = From("count").Int("count");
        var rate = From("rate").Float("rate");
        var span = Span = From("for").Float("for");
        var loops = From("loops").Bool("loops") || Kind == "trail";
        Period = rate > 0 ? 1 / rate : loops ? MathF.Max(span, 0.05f) : 0;
        Times = loops ? int.MaxValue : rate > 0 ? Math.Max(1, (int)(span * rate)) : 1;
    }

    public string Kind { get; }
    public EffectShape Shape { get; }
    public Vector3 At { get; }
    public float Delay { get; }

    /// <summary>The shortest and the longest life of a piece.</summary>
    public Vector2 Seconds { get; }

    /// <summary>At the start and at the end of a piece's life.</summary>
    public Vector2 Size { get; }
    public Vector2 Speed { get; }
    public Vector2 Spin { get; }
    public Vector3 Toward { get; }
    public Quaternion Tilt { get; }
    public float Spread { get; }

    /// <summary>How far from the middle the pieces begin.</summary>
    public float Start { get; }
    public float Gravity { get; }
    public float Drag { get; }

    /// <summary>Seconds of its way that a piece is drawn long.</summary>
    public float Stretch { get; }

    /// <summary>The share by which the pieces differ in size.</summary>
    public float Vary { get; }
    public float Radius { get; }
    public float Arc { get; }
    public float Width { get; }
    public float Length { get; }

    /// <summary>What swings; none for what the clip marks.</summary>
    public string Bone { get; }

    /// <summary>The seconds that a swing lasts.</summary>
    public float Span { get; }
    public bool Glows { get; }

    /// <summary>Pieces stay where they began when the object moves on.</summary>
    public bool Stays { get; }

    /// <summary>Pieces fly along the ground.</summary>
    public bool IsLevel { get; }

    /// <summary>Pieces lie on the ground instead of facing the camera.</summary>
    public bool IsFlat { get; }
    public bool IsTurned { get; }
    public Color[] Colors { get; }

    /// <summary>How many pieces begin at once.</summary>
    public int Count { get; }

    /// <summary>How often pieces begin, every <see cref="Period"/> seconds.</summary>
    public int Times { get; }
    public float Period { get; }

    public bool IsEndless => Times == int.MaxValue;

    /// <summary>When the last pieces begin.</summary>
    public float Duration => IsEndless ? float.PositiveInfinity : Delay + (Kind == "swing" ? Span : (Times - 1) * Period);

    public Color ColorAt(float share)
    {
        var place = Math.Clamp(share, 0, 1) * (Colors.Length - 1);
        var index = Math.Min((int)place, Colors.Length - 2);
        return Colors.Length == 1 ? Colors[0] : Color.Between(Colors[index], Colors[index + 1], place - index);
    }

    private Node From(string key) => own.Has(key) ? own : kind.Has(key) ? kind : defaults["any"];

    private Vector2 Range(string key) => From(key).Vector2(key);

    private static Color[] ReadColors(Node node) =>
    [
        .. node["colors"]!.Split(',').Select(text =>
            Color.TryParse(text, out var color) ? color : throw node.Error($"\"{text}\" is no colour")),
    ];
}
