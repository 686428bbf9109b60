using System.Numerics;

namespace Engine;

/// <summary>A graphic that is seen, with all that the objects around it add.</summary>
internal readonly record struct CanvasItem(Graphic Graphic, Matrix3x2 Placement, Surroundings Surroundings);

/// <summary>What an object hands down to all below it.</summary>
/// <param name="Clip">The number of the area that it is confined to.</param>
/// <param name="Follower">The number of the follower that moves it, or −1.</param>
internal readonly record struct Surroundings(float Alpha, bool TakesHits, bool IsOnCanvas, int Clip, int Follower);

/// <summary>Items that are drawn one after the other: those of one canvas.</summary>
internal readonly record struct CanvasRun(int Order, int Start, int End);
