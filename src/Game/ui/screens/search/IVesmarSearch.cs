namespace Game;

/// <summary>What the search of the city gets from the list of heroes.</summary>
public interface IVesmarSearch
{
    /// <summary>Sends a hero out.</summary>
    void updateSelectHero(int cardIndex);
}
