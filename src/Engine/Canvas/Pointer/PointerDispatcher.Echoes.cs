using System.Numerics;

namespace Engine;

// People press twice. The second press belongs to what the first one hit, and counts only while that still lies on top.
public sealed partial class PointerDispatcher
{
    private const double EchoTime = 0.35;
    private const float EchoReach = 24;

    private LastPress? last;

    private double Now => root.Object.Runtime.Clock.RealTime;

    /// <summary>
    /// For whoever shows something new in the same place, such as the next question with the same buttons: the second
    /// half of a double press isn't meant for it. That of a click is awaited from now on, however long the first half took.
    /// </summary>
    public void Renew() => last = last is { } first ? first with { Target = root.Object, Time = first.Key is null ? Now : first.Time } : null;

    /// <summary>What a click has ended is gone only now, however long it took.</summary>
    private void BeginRest(SceneObject clicked)
    {
        if (last is { Key: null, Rest: > EchoTime } click && click.Target == clicked)
            last = click with { Time = Now };
    }

    /// <returns>True for an echo, which changes nothing.</returns>
    private bool LeaveOutEcho(Pointer pointer)
    {
        if (pointer.Id == Hotkey.FingerId)
            return false;
        var target = pointer.ClickTarget ?? pointer.Pressed;
        var rest = target?.Get<Hotkey>()?.Rest ?? 0;
        var press = new LastPress(null, pointer.CanvasPosition, target, Now) { Rest = Math.Max(EchoTime, rest / 2), LongestRest = rest };
        if (!IsEcho(press))
        {
            last = press;
            return false;
        }

        pointer.Pressed = pointer.ClickTarget = null;
        return true;
    }

    /// <summary>Whether a press is the second half of one that hit something else.</summary>
    private bool IsEcho(in LastPress press)
    {
        if (last is not { } first || first.Key != press.Key || first.Target == press.Target || press.Time - first.Time >= first.Rest ||
            Vector2.Distance(first.Place, press.Place) >= EchoReach)
        {
            return false;
        }

        // Whoever reads on goes on pressing until they see that there is nothing more to read. A finger may soon mean what is there now.
        if (first.Rest > EchoTime)
        {
            last = first.Key is not null ? first with { Time = press.Time }
                : first with { Rest = Math.Min(press.Time - first.Time + first.LongestRest / 2, first.LongestRest) };
        }

        return true;
    }

    private readonly record struct LastPress(Key? Key, Vector2 Place, SceneObject? Target, double Time)
    {
        /// <summary>Seconds for which another press may be its echo.</summary>
        public double Rest { get; init; } = EchoTime;

        /// <summary>The same for a finger that goes on pressing.</summary>
        public double LongestRest { get; init; }
    }
}
