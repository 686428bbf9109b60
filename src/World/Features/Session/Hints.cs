/*
 * Joins the flags of several features into one value and pushes it to the client. The value last
 * pushed stays in told, so that TellChange can keep silent while nothing has changed, whereas Tell
 * pushes in any case.
 */
using ClientCore;

namespace World;

/// <summary>Tells the client what waits for the player; the city shows it as dots.</summary>
public sealed class Hints(Resident player) : Feature(player)
{
    private WhatCanDoType told;

    /// <summary>
    /// Worked out anew at each reading.
    /// </summary>
    private WhatCanDoType Now => Player.Feature<Draws>().FreeNow | Player.Feature<Heroes>().CanDo | Player.Feature<Galleries>().CanDo
        | Player.Feature<Crusade>().CanDo | Player.Feature<ArenaFights>().CanDo | Player.Feature<DailyEvents>().CanDo | Player.Feature<Tasks>().CanDo | Player.Feature<Mines>().CanDo
        | Player.Feature<CitySearch>().CanDo | Player.Feature<WorldBoss>().CanDo;

    public void Tell() => Player.Push(new S2C_NotifyWhatCanDo { WcdType = (int)(told = Now) });

    public void TellChange()
    {
        if (Now != told)
            Tell();
    }
}
