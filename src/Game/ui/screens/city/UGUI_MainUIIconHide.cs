using Engine;

namespace Game;

/// <summary>A button of the city that can be missing, or be there without its colours and words.</summary>
public sealed class UGUI_MainUIIconHide : Component
{
    /// <summary>The words, and whatever else comes with the colours.</summary>
    public SceneObject[] mHideObject = [];

    /// <param name="containMain">Takes the whole button away.</param>
    public void setHide(bool containMain)
    {
        Object.SetActive(!containMain);
        ShowParts(false);
    }

    public void setShow()
    {
        Object.SetActive(true);
        ShowParts(true);
    }

    private void ShowParts(bool on)
    {
        foreach (var part in mHideObject)
            part.SetActive(on);

        // A button that leads nowhere yet is gone.
        Get<Image>()?.Look = on ? null : Looks.Grey;
    }
}
