namespace Engine;

/// <summary>The drawing area: always 16:9, whatever the window's shape, and 1280 × 720 canvas units large.</summary>
public static class Screen
{
    public const float CanvasWidth = 1280;
    public const float CanvasHeight = 720;
    public const float Aspect = CanvasWidth / CanvasHeight;
}
