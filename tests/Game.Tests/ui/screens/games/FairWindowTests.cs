using World;

namespace Game.Tests;

/// <summary>Tries the windows of the fair, each on a day on which its game is open.</summary>
public abstract class FairWindowTests<TGame> : WindowTests where TGame : Feature, IRunsEvents
{
    protected FairWindowTests(string window)
    {
        while (!Ask(static me => me.Feature<TGame>().Running.Any()))
            Tell("next-day");
        SceneManager.Instance.mMapType = MapType.MT_City;
        UIManager.Instance.OpenUIAsync(window);
    }
}
