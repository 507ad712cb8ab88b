namespace Tarvo.Progress;

enum Manner
{
    Normal,

    /// <summary>Has nobody but the friends whom the story and missions bring.</summary>
    Drawless,

    /// <summary>Plays ten minutes a day, in one sitting.</summary>
    Short,
}
