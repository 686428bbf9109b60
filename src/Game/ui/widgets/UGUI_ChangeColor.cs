/*
 * Swaps the image's colour every tenth frame, so the blinking speeds up with the frame rate.
 */
using Engine;

namespace Game;

/// <summary>Lets an image blink red and yellow.</summary>
public sealed class UGUI_ChangeColor : Component
{
    private const int FramesBetween = 10;

    private static readonly Color red = new(1, 0, 0);
    private static readonly Color yellow = new(1, 0.92f, 0.016f);

    private Image mImage = null!;

    protected override void OnFrame()
    {
        // Any colour other than red, such as white, becomes red first.
        if (Clock.FrameCount % FramesBetween == 0)
            mImage.Color = mImage.Color == red ? yellow : red;
    }
}
