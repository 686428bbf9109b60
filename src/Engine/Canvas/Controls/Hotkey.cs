namespace Engine;

/// <summary>Lets keys press its object as a finger in its middle would, so what is covered cannot be pressed.</summary>
public sealed class Hotkey : Component
{
    internal const int FingerId = -1;

    /// <summary>Each of them does.</summary>
    public Key[] Keys { get; set; } = [];

    /// <summary>
    /// Seconds after a press of Enter for which that key agrees to nothing else. Whoever reads on by it presses it once
    /// too often, when something else is there already. So does a finger in the same place, until it has rested for half as long.
    /// </summary>
    public float Rest { get; set; }

    /// <summary>Whoever still holds a key when nothing covers its object any more, or when that comes back, presses it again.</summary>
    public bool Lasts { get; set; }

    internal Pointer Finger { get; } = new(FingerId);

    internal bool IsHeld(Input input)
    {
        foreach (var key in Keys)
        {
            if (input.IsHeld(key))
                return true;
        }

        return false;
    }

    protected internal override void OnEnable() => CanvasRoot.Current.Pointers.Add(this);

    protected internal override void OnDisable() => CanvasRoot.Current.Pointers.Remove(this);
}
