/*
 * Lets an "obstacle" line add a PathObstacle to its object, sized one by default.
 */
using System.Numerics;

namespace Engine;

public sealed partial class Kinds
{
    partial void AddNavigation() => AddPart("obstacle", static (obj, line) => obj.Add(new PathObstacle
    {
        Center = line.Vector3("at"),
        Size = line.Vector3("size", Vector3.One),
    }));
}
