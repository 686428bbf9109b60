namespace Game;

/// <summary>Marks units that only replays of a battle server make.</summary>
public enum SpecialActorIndex
{
    SA_Unkonw = 0,
    SA_TreatProtectorRoot = 1,
}
