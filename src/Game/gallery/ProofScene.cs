/*
 * Builds a ground, a wall, a camera, a warrior and a dummy template, then keeps a loop going
 * between two components. Spawn places a dummy and sends the warrior after it with Seek. The
 * warrior's blows reach ProofDummy.TakeHit, and the dead dummy calls Rest, which queues it and
 * asks the warrior to call Spawn one second later. Story gathers the steps of both sides as they
 * happen.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A warrior walks around a wall to a dummy and strikes it down. The dummy sinks, rests in its pool and is spawned
/// again elsewhere, for as long as anyone watches.
/// </summary>
public sealed class ProofScene
{
    private static readonly Vector3[] places = [new(6, 0, 0), new(-5, 0, 4), new(0, 0, -6)];

    private readonly Runtime runtime = Runtime.Current;
    private readonly SceneObject pool = new("pool");
    private readonly Queue<SceneObject> resting = [];
    private readonly SceneObject dummyTemplate;
    private int spawnCount;

    /// <param name="read">Gives the text of a content file.</param>
    public ProofScene(Func<string, string?> read)
    {
        // Graphs, effects and component classes are registered before the templates below are
        // read, since those name them.
        var animators = runtime.Single<AnimatorLibrary>();
        animators.Add(Lines("animators/unit.graph"));
        animators.Add(Lines("animators/unit.timeline"));
        runtime.Single<EffectLibrary>().Add(Lines("effects/common.txt"));
        var kinds = runtime.Single<Kinds>();
        kinds.AddClass(typeof(ProofWarrior));
        kinds.AddClass(typeof(ProofDummy));
        var models = new ModelReader(read);

        // The slab is one unit high and its centre lies at -0.5, so its top is at height 0, where
        // the collider's centre also ends up.
        var ground = Slab("ground", new Vector3(24, 1, 18), 0xff6fb08e, new Vector3(0, -0.5f, 0));
        ground.Get<ModelRenderer>()!.SharedLook = new Look("ground");
        ground.Add(new GroundCollider { Center = new Vector3(0, 0.5f, 0), Size = new Vector2(24, 18) });
        // Covers x from 1 to 2 and z from -3 to 3, right across the straight line from the warrior
        // at x = -6 to the first place at x = 6.
        Slab("wall", new Vector3(1, 1.4f, 6), 0xff8a7fa0, new Vector3(1.5f, 0.7f, 0)).Add(new BoxCollider { Size = new Vector3(1, 1.4f, 6) });
        var eye = new SceneObject("camera") { Tag = Camera.MainTag, Position = new Vector3(1, 8, -11.5f) };
        eye.LookAt(new Vector3(1, 0, 0));
        eye.Add(new Camera { FieldOfView = 34 });

        dummyTemplate = Template("heroes/Doom", """
            node dummy layer=8
              ProofDummy
              animator graph=unit timeline=unit
              body
              node hit at=0,1.1,0
                effect hit plays=no
              node appear
                effect appear
            """);
        Warrior = Template("heroes/Axe", """
            node warrior layer=16 at=-6,0,0
              ProofWarrior
              animator graph=unit timeline=unit
              body
              node slash at=0,0.9,0 turn=0,0,-20
                effect slash plays=no
            """).Clone();
        // Comes last, because it reads the Warrior's position and component.
        Spawn();

        IReadOnlyList<Node> Lines(string path) =>
            NodeReader.Read(read(path) ?? throw new FileNotFoundException($"The content has no {path}."), path);

        SceneObject Template(string model, string lines)
        {
            var template = new TemplateReader(runtime, path => NodeReader.Read(lines, path)).Read(model)!;
            template.Add(new ModelRenderer { Model = models.Read(model) });
            return template;
        }
    }

    public SceneObject Warrior { get; }

    /// <summary>The one to strike; none while all of them rest.</summary>
    public SceneObject? Dummy { get; private set; }

    /// <summary>What happened, in order.</summary>
    public List<string> Story { get; } = [];

    /// <summary>
    /// Switches the dummy off and queues it for reuse. The wait for the next spawn runs on the
    /// warrior, who stays active.
    /// </summary>
    internal void Rest(SceneObject dummy)
    {
        dummy.SetActive(false);
        dummy.SetParent(pool, keepWorldPose: false);
        resting.Enqueue(dummy);
        Dummy = null;
        Story.Add("rests");
        Warrior.Get<ProofWarrior>()!.After(1, Spawn);
    }

    private void Spawn()
    {
        // Clones the template only when no dummy is resting; otherwise the one that has rested
        // longest comes back.
        if (!resting.TryDequeue(out var dummy))
            dummy = dummyTemplate.Clone(pool);
        dummy.SetParent(null, keepWorldPose: false);
        // Walks through the places in turn: spawns 0, 1, 2 take each once and spawn 3 is back at
        // the first.
        dummy.LocalPose = Pose.Identity with { Position = places[spawnCount++ % places.Length] };
        dummy.LookAt(Warrior.Position with { Y = 0 });
        dummy.SetActive(true);
        Dummy = dummy;
        Story.Add("spawned");
        // Begin must come before the warrior's next frame, since it restores layer 8, without
        // which he ignores a dummy that has died before.
        dummy.Get<ProofDummy>()!.Begin(this);
        Warrior.Get<ProofWarrior>()!.Seek(this, dummy);
    }

    /// <summary>
    /// Makes a box with four corners of its own for each side, so that each side keeps one flat
    /// normal.
    /// </summary>
    private static SceneObject Slab(string name, Vector3 size, uint color, Vector3 position)
    {
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var triangles = new List<ushort>();
        foreach (var side in (Vector3[])[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ])
        {
            // Shifting the components gives a direction at right angles to the side. For side (1,
            // 0, 0), along is (0, 1, 0) and across is (0, 0, 1), so the corners are (1, ±1, ±1).
            var along = new Vector3(side.Z, side.X, side.Y);
            var across = Vector3.Cross(side, along);
            var first = positions.Count;
            positions.AddRange([side - along - across, side + along - across, side + along + across, side - along + across]);
            normals.AddRange([side, side, side, side]);
            // Splits the four corners into two triangles, offset by those already there: the
            // second side starts at 4 and gives 4, 6, 5 and 4, 7, 6.
            triangles.AddRange([.. ((int[])[0, 2, 1, 0, 3, 2]).Select(i => (ushort)(first + i))]);
        }

        var slab = new SceneObject(name) { Position = position };
        slab.Add(new ModelRenderer
        {
            Model = new Model
            {
                Name = name,
                Mesh = new Mesh
                {
                    Positions = [.. positions.Select(p => p * size / 2)],
                    Normals = [.. normals],
                    Colors = [.. positions.Select(_ => color)],
                    Bones = new byte[positions.Count],
                    Triangles = [.. triangles],
                },
            },
        });
        return slab;
    }
}
