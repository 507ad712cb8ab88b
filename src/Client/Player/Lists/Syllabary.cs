using System.Globalization;

namespace Tarvo.Model;

/// <summary>The order of the Japanese syllabary, on every machine.</summary>
static class Syllabary
{
    public static readonly StringComparer Comparer = StringComparer.Create(CultureInfo.GetCultureInfo("ja-JP"), CompareOptions.None);
}
