using Engine;

namespace Game;

/// <summary>Builds a staircase of boxes, which rises backwards, for a map.</summary>
public sealed class CreateStairsBoxCollider : Component
{
    public int stairNum = 6;
    public float stairHight = 0.3f;
    public float stairXWidth = 5;
    public float stairZWidth = 0.4f;

    public void Create()
    {
        for (var i = 0; i < stairNum; i++)
        {
            // Each step reaches down to the first, so that nobody gets below it.
            var step = new SceneObject("stair", Object)
            {
                LocalPosition = new(0, stairHight * i / 2, -stairZWidth * i),
                LocalScale = new(1, 1 + i, 1),
            };
            step.Add(new BoxCollider { Size = new(stairXWidth, stairHight, stairZWidth) });
        }
    }

    public void Clear()
    {
        foreach (var step in Object.Children.ToArray())
            step.DestroyNow();
    }
}
