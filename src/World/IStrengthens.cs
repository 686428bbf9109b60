using ClientCore;

namespace World;

/// <summary>A feature that makes heroes stronger. <see cref="Resident.Refresh"/> asks all of them, so none is named there.</summary>
public interface IStrengthens
{
    /// <summary>Adds all that the hero gains by this feature now.</summary>
    void Strengthen(Card hero, Strength strength);
}
