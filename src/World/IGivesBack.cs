using ClientCore;

namespace World;

/// <summary>A feature that players spend something on for single heroes. Who begins anew gets all of it back, so none is named there.</summary>
public interface IGivesBack
{
    /// <summary>All that was spent here on a hero.</summary>
    IEnumerable<Reward> SpentOn(Card hero) => [];

    /// <summary>Takes from a hero what isn't part of his record.</summary>
    void Forget(Card hero)
    {
    }
}
