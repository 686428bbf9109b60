namespace Game;

/// <summary>The kinds of state that a skill component puts on those whom it reaches.</summary>
public enum StateEffetType
{
    SET_Poison = 0,
    SET_Ice = 1,
    SET_Stuns = 2,
    SET_StunsNoEffect = 3,
    SET_SlowAndDefense = 4,
    SET_Slow = 5,
    SET_KickFly = 6,
    SET_AttackSpeed = 7,
    SET_MoveSpeed = 8,
    SET_Dot = 9,
    SET_Defense = 10,
}
