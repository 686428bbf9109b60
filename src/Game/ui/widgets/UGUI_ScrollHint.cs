/*
 * Shows a hint while the player pulls a list past one of its ends, and on release sends the
 * matching message to another object. OnBeginDrag turns on the check that OnFrame makes; Show
 * remembers the label in shown, and OnEndDrag picks the message from it. The end of the drag and
 * disabling the component both clear this state.
 */
using Engine;

namespace Game;

/// <summary>Says at the ends of a list what pulling further does, and tells another object when the player has done it.</summary>
public sealed class UGUI_ScrollHint : Component, IDrag
{
    public Label? topText;
    public Label? bottomText;

    /// <summary>Gets the messages, which have no argument.</summary>
    public SceneObject? eventTarget;
    public string TopCallback = "";
    public string bottomCallback = "";
    public Rect selfRect = null!;
    public Rect childGridRect = null!;
    public float thresholdValue = 50;

    private Label? shown;
    private bool needUpdate;

    public void OnBeginDrag(Pointer pointer) => needUpdate = true;

    public void OnDrag(Pointer pointer)
    {
    }

    public void OnEndDrag(Pointer pointer)
    {
        // Read before Reset, which clears shown and would leave no message to send.
        var message = shown is null ? "" : shown == topText ? TopCallback : bottomCallback;
        Reset();
        if (message.Length > 0 && eventTarget.Exists())
            eventTarget.Send(message);
    }

    protected override void OnCreate()
    {
        topText?.Color = new Color(240 / 255f, 0, 0);
        Reset();
    }

    protected override void OnFrame()
    {
        if (!needUpdate)
            return;
        var ends = ScrollEnds.Of(selfRect, childGridRect);
        // A shorter list gets no bottom hint: with a view of 600 and a threshold of 50, the
        // content must be higher than 550.
        var isLong = selfRect.Height < childGridRect.Height + thresholdValue;
        Show(ends.BeyondTop > thresholdValue ? topText : isLong && ends.BeyondBottom > thresholdValue ? bottomText : null);
    }

    protected override void OnDisable() => Reset();

    private void Reset()
    {
        needUpdate = false;
        Show(null);
    }

    private void Show(Label? text)
    {
        shown = text;
        topText?.Object.SetActive(text == topText);
        bottomText?.Object.SetActive(text == bottomText);
    }
}
