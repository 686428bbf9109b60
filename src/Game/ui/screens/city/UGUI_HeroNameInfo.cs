/*
 * Fills the plate of a hero from a card and sets it where a point of the scene appears on the
 * display.
 */
using System.Numerics;
using Engine;
using Card = ClientCore.Card;

namespace Game;

/// <summary>Name, level and stars over a hero who stands in the city.</summary>
public sealed class UGUI_HeroNameInfo : Component
{
    private const float WidestPlate = 200;
    private const float RoomBesideName = 144;
    private const float Nearness = 20;

    private static readonly Vector2 star = new(29, 28);

    public Rect mImageRect = null!;
    public Label mName = null!;
    public Label mLevel = null!;
    public Image mStars = null!;

    public void setInfo(Card card)
    {
        mName.Text = card.Name;
        // A name 40 wide gives a plate of 184; from 56 on, the plate stays at 200.
        mImageRect.Width = MathF.Min(WidestPlate, mName.PreferredWidth + RoomBesideName);
        mLevel.Text = $"Lv: {card.Level}";
        mStars.Rect.Size = star with { X = star.X * card.Star };
    }

    /// <summary>Places the plate over a point of the scene, where it then stays.</summary>
    public void setPosition(Vector3 position, float offsetY)
    {
        // Without a main camera the plate stays where it was.
        if (Camera.Main is not { } camera)
            return;
        var display = Runtime.Single<Display>();
        var view = camera.ToView(position with { Y = position.Y + offsetY });
        // The view runs from 0 to 1, while the plate counts from the middle: 0.75 on a display
        // 1920 wide gives 480, times the screen scale.
        var x = (view.X * display.Width - display.Width / 2) * Global.screenScale;
        var y = (view.Y * display.Height - display.Height / 2) * Global.screenScale;
        Object.LocalPosition = new Vector3(MathF.Truncate(x), MathF.Truncate(y), Nearness);
    }
}
