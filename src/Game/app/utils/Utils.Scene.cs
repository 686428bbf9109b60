using System.Numerics;
using Engine;

namespace Game;

public static partial class Utils
{
    private const float AboveGround = 0.1f;

    /// <summary>The names from the top of the scene down to the object.</summary>
    public static string getPathOfGameObject(SceneObject? obj) => obj switch
    {
        null => "",
        { Parent: { } parent } => $"{getPathOfGameObject(parent)}/{obj.Name}",
        _ => obj.Name,
    };

    public static void BindShadow(SceneObject obj, SceneObject shadow, float height, float size)
    {
        shadow.SetParent(obj);
        shadow.Name = "shadow";
        shadow.LocalPosition = new Vector3(0, height + AboveGround, 0);
        shadow.LocalScale = new Vector3(size);
    }

    /// <summary>Lets two images show each other's picture.</summary>
    public static void ExchangeSprite(Image a, Image b) => (a.Picture, b.Picture) = (b.Picture, a.Picture);

    /// <summary>Switches the first component of a kind, in all objects below as well if wanted.</summary>
    public static void EnableComponent<T>(SceneObject obj, bool includeChildren, bool enable) where T : Component
    {
        if (obj.Get<T>() is { } component)
            component.IsEnabled = enable;
        if (!includeChildren)
            return;
        foreach (var child in obj.Children)
            EnableComponent<T>(child, true, enable);
    }

    public static void Exchange<T>(ref T a, ref T b) => (a, b) = (b, a);
}
