namespace Tarvo.Server.Api;

/// <summary>
/// One domain of the game server in one file. Write a class, name its calls, and the server finds it:
/// <code>
/// sealed class UnitsApi(PlayerStore players) : IApi      // the constructor may ask for any service or any other IApi
/// {
///     public void Map(ApiRoutes routes)
///     {
///         routes.UserList("units", call => call.State.Get&lt;UnitsSection>().Units);     // a list of user_data, complete
///         routes.Get("units", call => call.AnswerWhole("u.units u.collection_book"));
///         routes.Post("units/update_favorite", UpdateFavorite);
///     }
///
///     static object UpdateFavorite(Call call)
///     {
///         var id = call.Long("unit_id");
///         var unit = call.State.Get&lt;UnitsSection>().Units.Find(unit => unit.Id == id);
///         Refusal.Unless(unit != null, "そのユニットは見つかりません。");
///         unit.IsFavorite = !unit.IsFavorite;
///         call.User.Changed("units", unit);                // goes out as it is at the end of the call
///         return call.Answer("u.units u.collection_book"); // parts that must be there, empty if need be
///     }
/// }
/// </code>
/// What the frame does for you:
/// <list type="bullet">
/// <item>Calls of one player run one after the other. <c>call.State.Get&lt;T>()</c> gives a section of the player's file, a plain
/// class of yours with a parameterless constructor; nobody has to register it. Never keep a section after the call.</item>
/// <item>A call that throws changes nothing: every section it touched goes back to what the file says. Throw
/// <see cref="Refusal"/> for everything a player can cause, at any moment, also after changes. What others notice of the call, such as
/// words in a chat, waits in <c>call.State.OnceSaved(…)</c> until nothing can be taken back any more.</item>
/// <item>Parameters (<c>call.Text, Int, Long, Bool, Record&lt;T></c> …) refuse missing keys and wrong types by themselves; give a
/// default where a key may be missing.</item>
/// <item>An answer is <c>call.Answer(parts)</c> (the envelope; "u." user_data, "r." reward, "m." master), or any record or
/// anonymous object, which is then the whole body. An envelope may stand inside such an object. Nulls are left out.</item>
/// <item>Costs and gifts: <c>call.Charge(itemCode, amount)</c>, <c>call.Grant(itemCode, amount)</c>; both put the new state into
/// the answer, and tell of a gift once. A call that shows its icon elsewhere (a drop, a draw) uses <c>call.GrantQuietly</c>.
/// A new kind of item is taught with <c>routes.Grants(kind, …)</c>.</item>
/// <item>The rest of the answer's data: <c>routes.UserRecord</c> for single records such as "gem", <c>routes.NewPlayer</c> for what
/// a player begins with, <c>routes.After</c> for what follows every call. Rows of the world: <c>call.World</c>.</item>
/// <item>What a mission may count is told with <c>call.Happened(…)</c>.</item>
/// <item>What comes round has a record for each of its times (<see cref="State.ByTime{T}"/>), and nothing is reset. What is owed for a
/// period that has ended is sent in <c>routes.WeekOver</c>.</item>
/// <item>The time is <c>call.Moment</c> (Japan time). Never ask <c>ServerTime</c> or a record's "is open" here: that clock is the client's.</item>
/// </list>
/// </summary>
public interface IApi
{
    void Map(ApiRoutes routes);
}
