using Engine;

namespace Game;

/// <summary>Holds the hero that the player steers, for maps and lessons to find.</summary>
public class keyboardEvent : Component
{
    public ActorBase? mPlayer;
}
