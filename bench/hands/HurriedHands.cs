using System.Numerics;
using Engine;
using Game;

namespace Bench;

/// <summary>
/// Presses whatever can be pressed, without reading and without waiting, in an order that a number fixes. What was pressed least comes
/// first, so that they get around.
/// </summary>
public sealed class HurriedHands(Runtime runtime, int seed)
{
    private const int Remembered = 16;

    /// <summary>Tries without anything to press after which nobody could go on.</summary>
    private const int Patience = 100;

    /// <summary>One press in so many is a key, or goes anywhere.</summary>
    private const int KeyEvery = 12;
    private const int AnythingEvery = 4;

    /// <summary>The disk and the battle server take their time, however many frames go by.</summary>
    private const int Pause = 50;

    private static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab];

    private readonly Random random = new(seed);
    private readonly Queue<string> trail = [];
    private readonly Dictionary<string, int> pressed = [];
    private int inVain;

    /// <summary>The last presses, up to the newest.</summary>
    public string Trail => string.Join(" > ", trail);

    /// <summary>Nothing can be pressed, and Escape changes nothing.</summary>
    public bool AreStuck => inVain >= Patience;

    public void Press()
    {
        var reachable = Reachable().ToList();
        inVain = reachable.Count == 0 ? inVain + 1 : 0;
        var input = runtime.Single<Input>();
        if (reachable.Count == 0)
            Thread.Sleep(Pause);
        if (reachable.Count == 0 || random.Next(KeyEvery) == 0)
        {
            var key = reachable.Count == 0 ? Key.Escape : keys[random.Next(keys.Length)];
            if (inVain < 2)
                Note($"{key}");
            input.Press(key);
            runtime.Advance();
            input.Release(key);
            return;
        }

        var least = random.Next(AnythingEvery) == 0 ? int.MaxValue : reachable.Min(button => pressed.GetValueOrDefault(button.Name));
        reachable.RemoveAll(button => pressed.GetValueOrDefault(button.Name) > least);
        var (name, place) = reachable[random.Next(reachable.Count)];
        pressed[name] = pressed.GetValueOrDefault(name) + 1;
        Note(name);
        var pixel = runtime.Single<Display>().ToPixel(place);
        input.Press(MouseButton.Left, pixel);
        runtime.Advance();
        input.Release(MouseButton.Left, pixel);
    }

    /// <summary>The buttons that nothing covers.</summary>
    private IEnumerable<(string Name, Vector2 Place)> Reachable()
    {
        var root = runtime.Single<CanvasRoot>();
        foreach (var button in root.Object.GetInChildren<Button>())
        {
            var area = button.Get<Rect>()!;
            var place = area.PointToCanvas(area.Area.Center);
            var hit = root.HitAt(place);
            while (hit is not null && hit != button.Object)
                hit = hit.Parent;
            if (hit is not null)
                yield return ($"{button.Object.GetInParents<UIBase>()?.Object.Name}/{button.Object.Name}", place);
        }
    }

    private void Note(string press)
    {
        trail.Enqueue(press);
        if (trail.Count > Remembered)
            trail.Dequeue();
    }
}
