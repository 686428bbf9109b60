using Engine;

namespace Game;

/// <summary>Covers the screen on the way to a map. The map is shown once it is there and the bar has run through.</summary>
public interface ILoadingUI
{
    SceneObject Object { get; }

    /// <summary>The bar has run through.</summary>
    bool mIsFinish { get; }

    /// <summary>Lets the bar begin.</summary>
    void startProcessBar();

    void setProcessBar(float fPercent);
}
