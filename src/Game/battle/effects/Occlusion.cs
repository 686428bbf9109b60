/*
 * Counts the units behind each wall, so that the first Begin makes it half transparent and only
 * the last matching End restores it.
 */
using Engine;

namespace Game;

/// <summary>Lets walls show the units behind them, each for as long as it hides at least one.</summary>
public sealed class Occlusion
{
    /// <summary>
    /// Holds a wall only while its count is at least 1.
    /// </summary>
    private readonly Dictionary<Renderer, (int Units, string Look)> walls = [];

    public void Begin(Renderer wall)
    {
        if (walls.TryGetValue(wall, out var state))
        {
            walls[wall] = state with { Units = state.Units + 1 };
            return;
        }

        // Keeps the look's name before it is overwritten, since End needs it.
        walls.Add(wall, (1, wall.Look.Name));
        wall.Look.Name = "Custom/AlphaDiffuse";
        wall.Look.Color = wall.Look.Color with { A = 0.5f };
    }

    public void End(Renderer wall)
    {
        if (!walls.TryGetValue(wall, out var state))
            return;
        // Of two units, the first to leave only lowers the count to 1.
        if (state.Units > 1)
        {
            walls[wall] = state with { Units = state.Units - 1 };
            return;
        }

        walls.Remove(wall);
        wall.Look.Name = state.Look;
        wall.Look.Color = wall.Look.Color with { A = 1 };
    }
}
