using Engine;

namespace Game;

/// <summary>A mode among those that one can choose; grey with its level until the player has come so far.</summary>
public sealed class HubCard : Component
{
    /// <summary>Something waits there.</summary>
    public Image mHint = null!;
    public SceneObject mLock = null!;
    public Label mLevel = null!;

    internal CityWay Way => HubWays.All[Object.Name];

    /// <param name="isOver">The mode doesn't run now.</param>
    public void Show(bool isOver = false)
    {
        if (!Way.IsThere)
            Object.SetActive(false);
        Show(Way.Gate, isOver);
    }

    /// <summary>The same for a mode that other windows lead to.</summary>
    internal void Show(FeatureGate? gate, bool isOver = false)
    {
        var isLocked = gate is { IsOpen: false };
        Get<Image>()!.Look = isLocked || isOver ? Looks.Grey : null;
        mLock.SetActive(isLocked);
        mLevel.Text = $"Lv.{gate?.Level}";
    }

    /// <summary>Shows what the server says of the mode; of some it says nothing.</summary>
    public void ShowHint()
    {
        if (Way.Dot != 0)
            mHint.SetActive(Way.IsWaiting);
    }
}
