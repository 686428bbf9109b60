using System.Globalization;
using Engine;

namespace Game;

/// <summary>Takes a decoration away once its date has passed.</summary>
public sealed class UIEffectTimer : Component
{
    /// <summary>The last moment, as in "2026-12-31 23:59".</summary>
    public string mOverDate = "";

    protected override void OnCreate()
    {
        if (!DateTime.TryParse(mOverDate, CultureInfo.InvariantCulture, out var end))
            Log.Error($"{Object} has no date to end at: \"{mOverDate}\"");
        else if (Clock.Now.LocalDateTime > end)
            Object.SetActive(false);
    }
}
