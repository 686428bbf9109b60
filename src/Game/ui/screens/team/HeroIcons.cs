using System.Numerics;
using Engine;

namespace Game;

/// <summary>The pictures of heroes on their way from one cell to another.</summary>
internal static class HeroIcons
{
    /// <summary>Takes a picture out of its cell and draws it above all windows, where it was.</summary>
    public static void Lift(SceneObject icon)
    {
        icon.SetParent(UIManager.Instance.uiRoot);
        icon.SiblingIndex = int.MaxValue;
    }

    /// <summary>Puts a picture back into its cell; one whose cell is gone goes as well.</summary>
    public static void Land(SceneObject icon, SceneObject? home)
    {
        if (home is null)
            return;
        if (!home.Exists())
        {
            icon.Destroy();
            return;
        }

        icon.SetParent(home, keepWorldPose: false);
        icon.SiblingIndex = int.MaxValue;
        icon.LocalPosition = Vector3.Zero;
    }
}
