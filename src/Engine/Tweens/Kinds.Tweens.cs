/*
 * Registers the "tween" line of content files and builds the matching tween from it. The first
 * plain word chooses the class and how from and to are read; the settings common to all tweens
 * follow, and the tween is added to the object.
 */
using System.Numerics;

namespace Engine;

public sealed partial class Kinds
{
    partial void AddTweens() => AddPart("tween", ReadTween, on: nameof(Tween.Finished));

    private static void ReadTween(SceneObject obj, Node line)
    {
        // Left-out ends get defaults that suit the kind: "tween alpha" alone goes from 0 to 1,
        // while "tween scale" stays at 1.
        Tween tween = line.Name switch
        {
            "scale" => new TweenScale { from = line.Vector3("from", Vector3.One), to = line.Vector3("to", Vector3.One) },
            "move" => new TweenPosition { from = line.Vector3("from"), to = line.Vector3("to") },
            "turn" => new TweenRotation { from = line.Vector3("from"), to = line.Vector3("to") },
            "place" => new TweenRectPosition { from = line.Vector2("from"), to = line.Vector2("to") },
            "size" => new TweenRectSize { from = line.Vector2("from"), to = line.Vector2("to") },
            "alpha" => new TweenAlpha { from = line.Float("from"), to = line.Float("to", 1) },
            "fill" => new TweenImageProcess { from = line.Float("from"), to = line.Float("to", 1) },
            "color" => new TweenColor
            {
                from = ReadColor(line, "from", Color.White),
                to = ReadColor(line, "to", Color.White),
            },
            var name => throw line.Error($"\"{name}\" is none of scale, move, turn, place, size, alpha, fill, color"),
        };
        tween.Duration = line.Float("time", 1);
        tween.Delay = line.Float("delay");
        tween.Easing = ReadWord<Easing>(line, "easing");
        tween.Repeats = ReadWord<TweenRepeat>(line, "repeat");
        // Without play=yes the tween rests until something plays it.
        tween.IsEnabled = line.Bool("play");
        obj.Add(tween);
        // Set only when written: otherwise the tween keeps deciding by whether its object has a
        // Rect.
        if (line.Has("real"))
            tween.IsRealTime = line.Bool("real");
    }
}
