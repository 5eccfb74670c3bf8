/*
 * Registers the academies' grounds and rooms as assets by path, with their builders handed over as
 * callbacks, and adds the save variables that keep the rooms' layouts.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The academies' grounds and rooms, as templates for their story scenes: "Academies/campus", "Rooms/3001".</summary>
internal static class WorldResources
{
    public static void Declare()
    {
        SaveVariables.AddContent(RoomLayouts);
        DecorationInventories.Declare();
        Assets.Declare("Popups/PopUp_Decoration", DecorationScreen.Declare);
        PhotoResources.Declare();
        AcademyWardrobe.Declare();
        DressingScreen.Declare();
        foreach (var academy in AcademyPlan.All)
        {
            Assets.Declare($"Academies/{academy.art}/Grounds", () => AcademyGrounds.Declare(academy));
            foreach (var room in academy.rooms) Assets.Declare(room.TemplatePath, () => RoomTemplate.Declare(room, academy));
        }
    }

    private static IEnumerable<(VariableRev, VarOwner)> RoomLayouts() =>
        from academy in AcademyPlan.All
        from room in academy.rooms
        from name in new[] { room.VariableName, KeptRecord.BackupOf(room.VariableName) }
        /// <summary>
        /// The id is made from the same collection and name as RoomPlan.LayoutVariable, so
        /// "Layout_3001" is registered under the very id its plan reads. It must parse as a Guid.
        /// </summary>
        select (new VariableRev(name, "", PersistentTypeData.TypeData.String, RoomPlan.VariableCollection, "", Guid.Parse(SaveVariables.IdOf(RoomPlan.VariableCollection, name))), VarOwner.System);
}
