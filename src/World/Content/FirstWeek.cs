using System.Globalization;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>What new players are asked to do in their first seven days.</summary>
public sealed class FirstWeek
{
    /// <summary>A few subjects for each day.</summary>
    public List<List<Subject>> Days = [];

    /// <summary>What many reached goals bring, by their number.</summary>
    public List<Prize> Milestones = [];

    [JsonIgnore]
    public IEnumerable<Goal> Goals => Days.SelectMany(static (subjects, day) => subjects.SelectMany((subject, place) =>
        subject.Goals.Select((goal, i) => new Goal((day + 1) * 100 + place * 10 + i, day, subject, goal))));

    public sealed class Subject
    {
        /// <summary>The number by which the window names it and knows where it is done.</summary>
        public int Type;

        /// <summary>What is counted.</summary>
        public Achievement.Type Counts;

        /// <summary>What is to be done, with <c>{0}</c> for how much.</summary>
        public string Text = "";

        /// <summary>The same where it is to be done once.</summary>
        public string Once = "";

        /// <summary>Each keeps its place: players have claimed it under that.</summary>
        public List<Prize> Goals = [];
    }

    public sealed record Goal(int ID, int Day, Subject Subject, Prize Prize)
    {
        public string Wish => Prize.At == 1 ? Subject.Once : string.Format(CultureInfo.InvariantCulture, Subject.Text, Prize.At);
    }
}
