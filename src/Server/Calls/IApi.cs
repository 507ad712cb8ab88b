namespace Tarvo.Server.Calls;

/// <summary>
/// One domain of the game server in one file. Write a class that lists its calls, and the server finds it:
/// <code>
/// sealed class UnitsApi(PlayerStore players) : IApi      // the constructor can take any service or any other IApi
/// {
///     public void Map(ApiRoutes routes)
///     {
///         routes.UserList("units", call => call.State.Get&lt;UnitsSection>().Units);     // a complete list of user_data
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
///         call.User.Changed("units", unit);                // sent as it is at the end of the call
///         return call.Answer("u.units u.collection_book"); // parts that must be there, empty if need be
///     }
/// }
/// </code>
/// The framework does the rest:
/// <list type="bullet">
/// <item>Calls of one player run one after the other. <c>call.State.Get&lt;T>()</c> returns a section of the player's file: a plain
/// class of yours with a parameterless constructor, which needs no registration. Never keep a section after the call.</item>
/// <item>A call that throws changes nothing: every section that it has got is reset to what the file says. Throw <see cref="Refusal"/>
/// for everything that a player can cause, at any moment, even after changes. Effects that others notice, such as a chat message, belong
/// in <c>call.State.OnceSaved(…)</c>, which runs them once nothing can be undone.</item>
/// <item>Parameters (<c>call.Text, Int, Long, Bool, Records&lt;T></c> …) refuse missing keys and wrong types themselves. Pass a default
/// if a key may be missing. What a player has typed is <c>call.Words</c> or <c>call.Name</c>, which also refuse unreadable texts.</item>
/// <item>An answer is <c>call.Answer(parts)</c> (the envelope; "u." user_data, "r." reward, "m." master), or any record or
/// anonymous object, which is then the whole body and may contain an envelope. Nulls are left out.</item>
/// <item>Costs and gifts: <c>call.Charge(itemCode, amount)</c>, <c>call.Grant(itemCode, amount)</c>. Both add the new state to the
/// answer, and a gift is reported once. A call that shows its icon elsewhere (a drop, a draw) uses <c>call.GrantQuietly</c>.
/// <c>routes.Grants(kind, …)</c> adds a new kind of item.</item>
/// <item>The rest of the answer's data: <c>routes.UserRecord</c> for single records such as "gem", <c>routes.NewPlayer</c> for what
/// a player starts with, <c>routes.After</c> for what follows every call. The world's rows are in <c>call.World</c>.</item>
/// <item><c>call.Happened(…)</c> reports events that missions may count.</item>
/// <item>Things that come round have a record for each period (<see cref="State.ByTime{T}"/>), and nothing is reset. Rewards still owed
/// for a period that has ended are sent in <c>routes.WeekOver</c>.</item>
/// <item>The time is <c>call.Moment</c> (Japan time), never <c>ServerTime</c> or a record's "is open", which use the client's clock.</item>
/// </list>
/// </summary>
public interface IApi
{
    void Map(ApiRoutes routes);
}
