using ClientCore;
using Engine;

namespace Game;

/// <summary>Brings the game from its first scene to the sign-in screen. Its fields are the build's settings.</summary>
public sealed partial class startGame : Component
{
    public bool recordVideoState;

    /// <summary>Where packages and start-up files come from.</summary>
    public string resourcePath = "";
    public string webApiUrl = "";
    public AuthType authType;
    public string version = "";
    public LoadUIType MainUILoadtype = LoadUIType.LT_3D;
    public bool OpenGuide = true;

    protected override void OnCreate()
    {
        if (GameUpdate.Find() is null)
            Add<GameUpdate>();
    }
}
