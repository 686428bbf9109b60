namespace World;

/// <summary>What lasts on a unit, as clients number it.</summary>
internal enum StateKind
{
    Stun = 0,
    Silence = 10,
    Attack = 33,
    Defence = 34,
    Poison = 29,
    BlowSpeed = 31,
    Pace = 32
}
