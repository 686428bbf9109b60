using Engine;

namespace Game;

/// <summary>Lets an object of the scene be pressed: its components get OnMouseDown and OnMouseUp.</summary>
public class TouchHandler : Component
{
    private const float Reach = 1000;

    private BoxCollider? mTouchCollider;
    private bool mTouchBegin;

    protected override void OnFrame()
    {
        var touch = Runtime.Single<Input>().Touches is [var first, ..] ? first : (Touch?)null;
        if (mTouchBegin)
        {
            // A finger that went away without an end counts as one that was lifted.
            if (touch is { Phase: not (TouchPhase.Ended or TouchPhase.Cancelled) })
                return;
            mTouchBegin = false;
            Object.Send("OnMouseUp");
        }
        else if (touch is { Phase: TouchPhase.Began } begun && IsHit(begun))
        {
            mTouchBegin = true;
            Object.Send("OnMouseDown");
        }
    }

    private bool IsHit(Touch touch)
    {
        mTouchCollider ??= Object.GetInChildren<BoxCollider>().FirstOrDefault();
        if (mTouchCollider is null || Camera.Main is not { } camera || CanvasRoot.Current.IsOver(touch.Position))
            return false;
        var display = Runtime.Single<Display>();
        var way = camera.Through(new(touch.Position.X / display.Width, touch.Position.Y / display.Height));
        return Runtime.Single<Physics>().Cast(camera.Object.Position, way, Reach, -1, out var hit) && hit.Object == mTouchCollider.Object;
    }
}
