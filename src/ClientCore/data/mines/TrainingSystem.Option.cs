/*
 * Grades of training; TrainingGroup casts its loop index to them.
 */
namespace ClientCore;

public static partial class TrainingSystem
{
    public enum Option
    {
        O_Normal = 0,
        O_Medium = 1,
        O_Advanced = 2,
        /// <summary>
        /// Equals the number of grades, 0 to 2.
        /// </summary>
        O_Count = 3,
    }
}
