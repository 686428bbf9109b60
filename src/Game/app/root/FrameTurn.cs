namespace Game;

/// <summary>What is done in every frame, in this order, after the messages of the game server.</summary>
public enum FrameTurn
{
    FirstBattle,
    Camera,
    Tutorial,
}
