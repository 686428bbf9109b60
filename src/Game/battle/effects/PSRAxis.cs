namespace Game;

/// <summary>The axis of an object that it turns about.</summary>
public enum PSRAxis
{
    AXIX_X = 0,
    AXIX_Y = 1,
    AXIX_Z = 2,
}
