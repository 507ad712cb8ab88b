namespace Tarvo.Art;

/// <summary>Things that can be worn or held in one place: a word and a painter for each.</summary>
sealed class Pieces : Dictionary<string, Action<Cutout, Tones>>;
