using Engine;

namespace Game;

/// <summary>Three columns that scroll upwards, slow down and come to rest with their first cells in sight.</summary>
public sealed class mineCombieInfoContent : Component
{
    private const float Round = 486.2f;
    private const float WrapLine = 161.2f;
    private const float WrapLineOfClones = 405.2f;

    private static readonly float[] rests = [79.5f, -1.85f, -83];

    public Rect[] mContent_Left = [];
    public Rect[] mContent_Middle = [];
    public Rect[] mContent_right = [];

    public void reseAllPosition()
    {
        recrOnePosWhenRotaFinish(mContent_Left);
        recrOnePosWhenRotaFinish(mContent_Middle);
        recrOnePosWhenRotaFinish(mContent_right);
    }

    public void recrOnePosWhenRotaFinish(Rect[] cells)
    {
        foreach (var (cell, height) in cells.Zip(rests))
            SetHeight(cell, height);
    }

    /// <summary>Moves a column up a little. What leaves it at the top comes back at the bottom.</summary>
    public void commonRotating(float speed, Rect[] cells, bool isClone)
    {
        foreach (var cell in cells)
        {
            var height = cell.Object.LocalPosition.Y + speed;
            SetHeight(cell, height >= (isClone ? WrapLineOfClones : WrapLine) ? height - Round : height);
        }
    }

    /// <summary>Runs a column from full speed to its rest.</summary>
    public IEnumerator<Wait?> slowDownToStopRotate(Rect[] cells, bool isClone)
    {
        for (var step = 70; step >= 0; step--)
        {
            commonRotating(step > 6 ? 20 : 7, cells, isClone);
            yield return Wait.RealSeconds(0.02);
        }

        while (WayOf(cells) is >= 159)
        {
            commonRotating(7, cells, isClone);
            yield return null;
        }

        while (WayOf(cells) is >= 1 and var way)
        {
            commonRotating(getTheMoveSpeed(way), cells, isClone);
            yield return null;
        }
    }

    /// <summary>How fast a column still moves that far from its rest.</summary>
    public static float getTheMoveSpeed(float dista)
    {
        var speed = dista / 20;
        return MathF.Max(speed >= 7 ? 6 : speed, 2);
    }

    private static float? WayOf(Rect[] cells) => cells is [var first, ..] ? MathF.Abs(first.Object.LocalPosition.Y - rests[0]) : null;

    private static void SetHeight(Rect cell, float height) => cell.Object.LocalPosition = cell.Object.LocalPosition with { Y = height };
}
