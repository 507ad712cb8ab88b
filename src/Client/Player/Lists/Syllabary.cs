using System.Globalization;

namespace Tarvo.Model;

/// <summary>Sorts by the Japanese syllabary, whatever the machine's language.</summary>
static class Syllabary
{
    public static readonly StringComparer Comparer = StringComparer.Create(CultureInfo.GetCultureInfo("ja-JP"), CompareOptions.None);
}
