namespace Game;

/// <summary>What the battle around a guard is told of the guard.</summary>
public interface IDungeonGuardType
{
    void onGuardCreated(ActorBase? actor);
}
