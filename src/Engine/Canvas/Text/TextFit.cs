namespace Engine;

/// <summary>Which measures of its rectangle a label sets by its text.</summary>
[Flags]
public enum TextFit
{
    None = 0,
    Width = 1,
    Height = 2,
    Both = Width | Height,
}
