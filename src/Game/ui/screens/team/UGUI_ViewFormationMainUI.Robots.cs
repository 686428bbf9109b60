/*
 * Builds cards for a robot's team from its ranking row: HeroesOf keys each hero by his place,
 * rolls a battle power anew on each call, and has Equip put the same gear on him.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

// The teams of robots, as far as a row of the rankings tells them.
public partial class UGUI_ViewFormationMainUI
{
    private const int LeastBattlePoint = 5000;
    private const int MostBattlePoint = 7000;

    /// <summary>What every robot wears.</summary>
    private static readonly (Item.Type Type, int ID, int Level)[] gear =
        [(T_MainWeapon, 1001001, 25), (T_SubWeapon, 2001001, 25), (T_Armor, 3001001, 25), (T_Shoe, 4001001, 25), (T_Halidom, 6001000, 10), (T_Halidom, 7001000, 10)];

    private static Dictionary<int, Card> HeroesOf(Json robot) => Rankings.TeamOf(robot)
        .ToDictionary(static hero => hero.Place, static hero => Equip(new Card(hero.Hero) { BattlePoint = Runtime.Current.Random.Next(LeastBattlePoint, MostBattlePoint) }));

    private static Card Equip(Card hero)
    {
        // The position in gear is the slot number, so reordering the array moves pieces to other
        // slots.
        foreach (var (slot, (type, id, level)) in gear.Index())
            hero.Equipments[slot] = new Card.EquipInfo { SlotIndex = slot, Equiped = true, item = new Item(type, id, 1, slot, 0, level, 0, 0, 0, false) };
        return hero;
    }
}
