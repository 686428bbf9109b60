namespace Game;

/// <summary>Whether the main screen shows a picture or the city itself.</summary>
public enum LoadUIType
{
    LT_2D,
    LT_3D,
}
