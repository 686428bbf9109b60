namespace Game;

public static partial class Global
{
    /// <summary>Moves the camera of the map and puts it back.</summary>
    public sealed class CameraMover;
}
