/*
 * Holds one star condition as a kind and a value, and turns it into text for the player. ToString
 * picks the text from Descriptions by the number of the kind and puts the value in.
 * FinishDungeonCondition gives a closer wording for SCT_FinishDungeon, which depends on the game
 * type, where ToString only says "Clear stage". The order of Descriptions must therefore match
 * StarConditionType entry by entry.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>What a battle must fulfil for one of its stars.</summary>
    public sealed class StarCondition : IRecord
    {
        /// <summary>One text a kind; {0} stands for the value.</summary>
        private static readonly string[] Descriptions =
        [
            "Clear stage",
            "No Death",
            "At least one DPS hero",
            "At least one MT hero",
            "At least one SUP hero",
            "Time limit {0} seconds",
            "All heroes in team must be DPS class",
            "All heroes in team must be MT class",
            "All heroes in team must be SUP class",
            "No tower of yours destroyed",
            Texts.TowerLife,
            "Double kill",
            "Triple kill",
            Texts.Aced,
            "No cart lost",
            "Kill {0}",
            "Destroy all objects",
            "Don't destroy any objects",
            "Collect all secret intelligence",
            "All heroes' HP > {0}%",
            "Win with non-Sprellin heroes only",
            "Win with Selvane heroes only",
            "Win with Tamberl heroes only",
            "Win with Pyrrin heroes only",
            "Win with Wendrace heroes only",
            "Win without using non-Sprellin heroes",
            "Win without using Selvane heroes",
            "Win without using Tamberl heroes",
            "Win without using Pyrrin heroes",
            "Win without using Wendrace heroes",
            "Kill all enemies",
            "No HP recovery",
            "Survive {0} sec",
            "Protect NPC for {0} sec",
        ];

        /// <summary>
        /// Serves as the index into Descriptions. A new record starts at 0, which is
        /// SCT_FinishDungeon.
        /// </summary>
        public StarConditionType Type;

        /// <summary>What the kind needs: seconds, a hero id, or a share in 1/10000.</summary>
        public int Value;

        public void Sync(Wire w)
        {
            w.Enum32(ref Type);
            w.Int32(ref Value);
        }

        /// <summary>What finishing the dungeon means under these rules; empty for every other condition.</summary>
        /// <param name="hasBoss">The others needn't fall, then.</param>
        public string FinishDungeonCondition(GameType gameType, bool hasBoss = false) => Type != StarConditionType.SCT_FinishDungeon
            ? ""
            : gameType switch
            {
                GameType.GT_Normal => hasBoss ? $"Kill {Texts.Boss}" : "Kill all",
                GameType.GT_Guard => "Bring the cart home",
                GameType.GT_Survive => "Hold out to the end",
                GameType.GT_Tower or GameType.GT_TwoTowers => "Destroy the enemy base",
                GameType.GT_Defense => Texts.DefendBase,
                _ => "Clear stage",
            };

        /// <summary>
        /// Example: SCT_TimeLimitation is 5, so with a Value of 90 the text at index 5 becomes
        /// "Time limit 90 seconds".
        /// </summary>
        public override string ToString()
        {
            // A boss condition with -1 means the boss in general, and any other number is looked
            // up as a card. The two life shares are divided from 1/10000 to whole percent,
            // dropping the rest: 5000 gives 50 and 3050 gives 30.
            var value = Type switch
            {
                StarConditionType.SCT_KillBoss when Value == -1 => Texts.Boss,
                StarConditionType.SCT_KillBoss => CardTemplateSet.Instance.getCardTemplate(Value).Name,
                StarConditionType.SCT_AllHeroLifePercent or StarConditionType.SCT_TowerLife => $"{Value / 100}",
                _ => $"{Value}",
            };
            // Numbers outside the table, such as SCT_Unknown at -1 or SCT_Count at 34, find no
            // entry and give an empty text. Texts without {0} stay as they are.
            return Descriptions.ElementAtOrDefault((int)Type)?.Replace("{0}", value) ?? "";
        }
    }
}
