using System.Numerics;
using Engine;

namespace Game;

/// <summary>Fills a long blocker of a map with a row of obstacles, all like its child "Obstacle".</summary>
public sealed class NavMeshObstacleBox : Component
{
    private const string Obstacle = "Obstacle";

    /// <summary>From the middle of one obstacle to that of the next.</summary>
    public float Interval = 1;

    /// <summary>How many there are, at least one.</summary>
    public int Num = 1;

    /// <summary>Leaves the row as it is.</summary>
    public bool CloseEditChange;

    /// <summary>Makes the first obstacle anew, as thick and high as the box of this object.</summary>
    public bool CreateTemplete;

    private (float Interval, int Num) laidOut;

    private IEnumerable<SceneObject> Row => Object.Children.Where(static c => c.Name.Contains(Obstacle, StringComparison.Ordinal));

    protected override void OnFrame()
    {
        if (CloseEditChange)
            return;
        if (CreateTemplete)
            MakeFirst();
        else if (laidOut != (Interval, Num = Math.Max(1, Num)) && Object.Child(Obstacle) is { } first)
            LayOut(first);
    }

    protected override void OnDestroy()
    {
        foreach (var obstacle in Row.ToList())
            obstacle.Destroy();
    }

    private void MakeFirst()
    {
        CreateTemplete = false;
        laidOut = default;
        Object.Child(Obstacle)?.DestroyNow();
        var obstacle = new SceneObject(Obstacle, Object).Add<PathObstacle>();
        if (Get<BoxCollider>() is not { } box)
            return;
        obstacle.Object.LocalPosition = box.Center;
        obstacle.Size = new Vector3(box.Size.Z, box.Size.Y, box.Size.Z);
    }

    private void LayOut(SceneObject first)
    {
        laidOut = (Interval, Num);
        foreach (var copy in Row.Where(c => c != first).ToList())
            copy.DestroyNow();
        for (var i = 0; i < Num; i++)
        {
            var obstacle = i == 0 ? first : first.Clone(Object);
            obstacle.LocalPosition = first.LocalPosition with { X = (i - Num / 2 - 0.5f) * Interval };
        }
    }
}
