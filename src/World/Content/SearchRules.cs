using ClientCore;

namespace World;

/// <summary>The search of the city: stages that lead through it, bases that heroes search, and what all of that brings.</summary>
public sealed class SearchRules : RecurringEvent
{
    /// <summary>The tickets that come back by themselves, how many minutes each takes, and what one more costs, by how many were bought that day.</summary>
    public int Tickets;
    public int TicketMinutes;
    public List<int> TicketPrices = [];

    /// <summary>The heroes who know the city, a round each, and how many times the points they find.</summary>
    public List<int> Guides = [];
    public float GuideRate = 1;

    public List<Stage> Stages = [];
    public List<Base> Bases = [];

    /// <summary>How much more of a base's points heroes bring by their stars and by the grade of their aptitude, in hundredths of a percent.</summary>
    public Dictionary<int, int> StarBonus = [];
    public Dictionary<int, int> AptitudeBonus = [];

    /// <summary>The levels of the search from the first on.</summary>
    public List<Level> Levels = [];
    public List<Errand> Tasks = [];

    /// <summary>What each level of a technology costs, a list for each of its grades. A grade opens when the one before is complete.</summary>
    public List<List<int>> Grades = [];
    public List<Subject> Technologies = [];

    /// <summary>A stage, by its row in the table of dungeons, and what each victory there is worth.</summary>
    public sealed class Stage
    {
        public int ID;

        /// <summary>How far its monsters are ahead of the player, in percent of his level.</summary>
        public int Ahead;
        public int Points;
        public int Experience;

        public int LevelFor(int playerLevel) => playerLevel * (100 + Ahead) / 100;
    }

    /// <summary>A place that three heroes of one camp search for a while, once the stage that guards it is won.</summary>
    public sealed class Base
    {
        public int ID;
        public int Stage;
        public int X;
        public int Y;
        public Card.CampType Camp;
        public int Minutes;
        public int Points;
        public List<Reward> Rewards = [];
    }

    public sealed class Level
    {
        /// <summary>What leads to the next level; 0 for the last one.</summary>
        public int Experience;
        public List<Reward> Rewards = [];
    }

    public sealed class Errand
    {
        public int ID;
        public VesmarSearch.TaskType Type;
        public string Text = "";

        /// <summary>How much is to be done, then which stage, camp, hero or level it is about.</summary>
        public int Times = 1;
        public int Of;
        public List<Reward> Rewards = [];
    }

    /// <summary>What heroes learn for their battles in the city.</summary>
    public sealed class Subject
    {
        public VesmarSearch.TechnologyType Type;
        public string Name = "";
        public string Text = "";
        public string Icon = "";

        /// <summary>What each level adds, in hundredths of a percent.</summary>
        public int Value;
    }
}
