using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets a horizontal list come to rest at a whole item and tells which, as "onRectDragEnd".</summary>
public sealed class CFixGridRect : Component, IDrag, IChecked
{
    private const float Seconds = 0.2f;

    /// <summary>Is told the number of the item.</summary>
    public SceneObject? mParentScript;

    /// <summary>The view that is dragged, and what moves in it; those of this object when nobody says otherwise.</summary>
    public ScrollView? scorllRect;
    public Rect? content;
    public float itemWidth;

    IEnumerable<string> IChecked.Mistakes => itemWidth > 0 ? [] : ["CFixGridRect needs an itemWidth"];

    public void OnBeginDrag(Pointer pointer) => content?.Get<TweenRectPosition>()?.IsEnabled = false;

    public void OnDrag(Pointer pointer)
    {
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (scorllRect is null || content is null)
            return;
        scorllRect.Stop();
        if (scorllRect.NormalizedPosition.X is < 0 or > 1)
            return;
        var item = (int)MathF.Ceiling(MathF.Abs(content.Position.X) / itemWidth - 0.5f);
        TweenRectPosition.Begin(content.Object, Seconds, new Vector2(-item * itemWidth, 0));
        mParentScript?.Send("onRectDragEnd", item);
    }

    protected override void OnCreate()
    {
        scorllRect ??= Get<ScrollView>();
        content ??= scorllRect?.Content;
    }
}
