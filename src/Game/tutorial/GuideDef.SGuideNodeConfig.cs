using System.Globalization;
using ClientCore;

namespace Game;

public static partial class GuideDef
{
    /// <summary>A row of the table of guides. The first row of a group says when the group begins.</summary>
    public sealed record SGuideNodeConfig
    {
        public const string NoMask = "NoMask";

        public int ID { get; init; }
        public int GroupID { get; init; }

        /// <summary>One of these groups must be finished before; 0 for none.</summary>
        public int[] FrontGroupID { get; init; } = [0];

        /// <summary>The group never begins once this one is finished; 0 for none.</summary>
        public int MutexGroupID { get; init; }
        public bool CanSkip { get; init; }

        /// <summary>The group belongs to a feature that opened since the player came.</summary>
        public string NewOpenSystem { get; init; } = "";
        public EGuideTriggerType TriggerType { get; init; }
        public int TriggerParam { get; init; }
        public string TriggerStrParam { get; init; } = "";
        public EGuideTypeShow GuideShowType { get; init; }
        public bool TipsPosIsLeft { get; init; }

        /// <summary>The talker's portrait, the arrow's distance, or 1 to clear what was shown before.</summary>
        public int Param1 { get; init; }

        /// <summary>1 keeps a button in its place, or takes the dark away.</summary>
        public int Param2 { get; init; }
        public string ParamStr { get; init; } = "";
        public string Tips { get; init; } = "";
        public int ArrowAngle { get; init; }

        /// <summary>What must be reported to complete the node; empty where a click does.</summary>
        public string SpecificCompleteStr { get; init; } = "";
        public string TargetUIBaseName { get; init; } = "";
        public string TatgetButtonName { get; init; } = "";
        public int TalksAudioIndex { get; init; }
        public string[] TalksContents { get; init; } = [];

        public bool IsNoMask => ParamStr == NoMask;

        public static SGuideNodeConfig Read(TabFile table, int row)
        {
            return new SGuideNodeConfig
            {
                ID = Int(0),
                GroupID = Int(1),
                FrontGroupID = [.. Text(2).Split('|').Select(Parse)],
                NewOpenSystem = Packed(3),
                MutexGroupID = Int(4),
                CanSkip = Int(5) == 1,
                TriggerType = (EGuideTriggerType)Int(6),
                TriggerParam = Int(7),
                TriggerStrParam = Text(8),
                GuideShowType = (EGuideTypeShow)Int(9),
                Param1 = Int(10),
                Param2 = Int(11),
                ParamStr = Text(12),
                TipsPosIsLeft = Int(13) != 0,
                Tips = Text(14).Trim(),
                ArrowAngle = Int(15),
                SpecificCompleteStr = Packed(16),
                TargetUIBaseName = Text(17),
                TatgetButtonName = Text(18),
                TalksAudioIndex = Parse(Packed(19)),
                TalksContents = [Talk(20), Talk(21)],
            };

            int Int(int column) => table.getInteger(row, column);
            string Text(int column) => table.getString(row, column);
            string Packed(int column) => Text(column).Replace(" ", "");
            string Talk(int column) => Text(column).Replace("\r", "").Replace(@"\n", "\n").Trim();
        }

        private static int Parse(string number) => int.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : 0;
    }
}
