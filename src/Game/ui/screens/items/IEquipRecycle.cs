namespace Game;

/// <summary>What the window where heroes are reset gets from the list of heroes above it.</summary>
public interface IEquipRecycle
{
    /// <summary>Darkens the window while the list is open.</summary>
    void SetMask(bool bValue);

    /// <summary>Takes the hero whom the player has chosen.</summary>
    void SetHero(int cardID);
}
