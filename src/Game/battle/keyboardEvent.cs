using Engine;

namespace Game;

/// <summary>Steers a unit from the keyboard.</summary>
public class keyboardEvent : Component
{
    public ActorBase? mPlayer;
}
