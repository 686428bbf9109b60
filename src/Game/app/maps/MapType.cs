/*
 * Tells SceneManager what a map is for, which decides its mode and the special cases while
 * loading; TurnBack sets MT_None.
 */
namespace Game;

/// <summary>What a map is loaded for.</summary>
public enum MapType
{
    MT_None = -1,
    MT_City = 1,
    MT_Dungeon = 2,
    MT_Story = 3,
    MT_Arena = 4,
    MT_PVP = 5,
    MT_EndlessMode = 6,
    MT_Mine = 7,
    MT_Guide = 8,
    MT_EndlessTower = 9,
    MT_MinePillage = 10,
    MT_HolloksExpulsion = 11,
    MT_GuildBattle = 12,
    MT_HeroesCraft_PVAI = 13,
    MT_HeroesCraft_PVP = 14,
    MT_CreateRole = 15,
    MT_VesmarSearch = 16,
    MT_SummitArena = 17,
}
