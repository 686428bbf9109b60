namespace Game;

/// <summary>A long life that is shown as several bars, one emptying after the other.</summary>
public static class LifeLayers
{
    /// <summary>The bar that a life has come to, counted from 0, and how full that one is.</summary>
    public static (int Layer, float Fill) Find(int life, int maxLife, int layers)
    {
        layers = Math.Max(1, layers);
        var each = maxLife / layers;
        for (var layer = 0; layer < layers; layer++)
        {
            var left = life - (long)each * (layers - 1 - layer);
            if (left > 0)
                return (layer, each > 0 ? (float)left / each : 1);
        }

        return (layers - 1, 0);
    }
}
