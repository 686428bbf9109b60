namespace Engine;

/// <summary>A joint of a rig. Parents stand before their children.</summary>
/// <param name="Parent">The index of the bone that this one hangs on; −1 for the first.</param>
/// <param name="Rest">The pose relative to the parent in which the mesh was built.</param>
public sealed record Bone(string Name, int Parent, Pose Rest);
