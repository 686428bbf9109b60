using System.Globalization;
using Engine;

namespace Game;

/// <summary>Leads the first battle on. The map calls it by its number.</summary>
public sealed class GuideTriggerPoint : GuideTrigger
{
    protected override void OnReached(ActorBase hero)
    {
        hero.RunStop();
        if (int.TryParse(Object.Name, CultureInfo.InvariantCulture, out var number))
            GameUpdate.Instance.Get<GuideFight>()?.TryCompleteMove(number);
        else
            Log.Error($"The trigger point \"{Object.Name}\" has no number.");
    }
}
