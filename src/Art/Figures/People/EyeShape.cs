/*
 * Names the eye shapes; Costume derives words from them, Sharp giving "sharp-eyes".
 */
namespace Tarvo.Art;

enum EyeShape
{
    /// <summary>
    /// Stays first with the value 0, as Costume falls back on the first shape when a look names
    /// none.
    /// </summary>
    Round,
    Sharp,
    Soft,
    Sleepy,
    Closed,
}
