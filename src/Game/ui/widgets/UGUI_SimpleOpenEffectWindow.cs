using Engine;

namespace Game;

/// <summary>A page that fades in, and is hidden at once.</summary>
public abstract class UGUI_SimpleOpenEffectWindow : FadingPage
{
    /// <summary>What the page shows and hides.</summary>
    public SceneObject MyGameObject => Object;
}
