using Engine;

namespace Game;

/// <summary>Marks a view that follows nobody, for as long as it is on.</summary>
public class ScreenMove : Component;
