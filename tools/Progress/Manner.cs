namespace Tarvo.Progress;

enum Manner
{
    Normal,

    /// <summary>Never draws: has only the friends that the story and missions bring.</summary>
    Drawless,

    /// <summary>Plays ten minutes a day, in one sitting.</summary>
    Short,
}
