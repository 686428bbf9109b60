using Engine;

namespace Game;

/// <summary>Marks an effect that vanishes when the unit that it hangs on dies.</summary>
public sealed class deathDestroy : Component;
