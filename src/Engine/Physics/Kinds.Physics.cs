/*
 * Registers the parts "collider", "ground" and "body", each with a function that reads settings
 * from a line, builds the component with them and only then adds it to the object.
 */
namespace Engine;

public sealed partial class Kinds
{
    partial void AddPhysics()
    {
        AddPart("collider", static (obj, line) =>
        {
            // The line's name picks the shape; any other name throws before anything is added to
            // the object.
            Collider collider = line.Name switch
            {
                "box" => new BoxCollider { Size = line.Vector3("size", System.Numerics.Vector3.One) },
                "ball" => new SphereCollider { Radius = line.Float("radius", 0.5f) },
                "post" => new CapsuleCollider { Radius = line.Float("radius", 0.5f), Height = line.Float("height", 2) },
                _ => throw line.Error($"a collider is a box, a ball or a post, not \"{line.Name}\""),
            };
            collider.Center = line.Vector3("at");
            // Set before the add, because Physics.Add files a collider under triggers or solids by
            // this flag.
            collider.IsTrigger = line.Bool("trigger");
            obj.Add(collider);
        });
        AddPart("ground", static (obj, line) =>
        {
            var ground = new GroundCollider { Size = line.Vector2("size", new(100, 100)) };
            if (line.Has("heights"))
                ground.Shape(line.Floats("heights"), line.Int("columns"));
            obj.Add(ground);
        });
        AddPart("body", static (obj, line) => obj.Add(new CharacterController
        {
            Radius = line.Float("radius", 0.3f),
            Height = line.Float("height", 2),
            Center = line.Vector3("at"),
        }));
    }
}
