using Engine;

namespace Game;

/// <summary>A tutorial that runs. It is a part of the game's root for as long as it does.</summary>
public abstract class GuideStepBase : Component;
