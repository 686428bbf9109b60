namespace Game;

/// <summary>What a rune gives to whoever picks it up.</summary>
public enum RuneType
{
    RT_None = 0,
    RT_Attack = 1,
    RT_Defence = 2,
    RT_Recover = 3,
    RT_Speed = 4,
    RT_StateImmune = 5,
    RT_Rebirth = 6,
}
