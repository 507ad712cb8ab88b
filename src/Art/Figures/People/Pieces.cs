namespace Tarvo.Art;

/// <summary>What may be worn or held in one place of a person: a painter for each word.</summary>
sealed class Pieces : Dictionary<string, Action<Cutout, Tones>>;
