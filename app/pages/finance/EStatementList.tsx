import { Actions, Card, Facts, ListScreen, useParams } from '../../ComponentLibrary';
import { NavigationService } from '../../core/NavigationService';
import { openSigning, statementKinds, statementState } from './statements/kinds';

/** The monthly statements of one kind. */
export default function EStatementList() {
  const { type } = useParams<'EStatementList'>();
  const kind =
    [statementKinds.fund, statementKinds.policy, statementKinds.check][Number(type)] ??
    statementKinds.fund;
  return (
    <ListScreen
      title={kind.title}
      load={(_, pageNo) => kind.list(pageNo)}
      keyOf={({ rowId }) => rowId}
      row={statement => (
        <Card
          title={statement[kind.number]}
          right={statementState(statement)}
          onTitlePress={() => NavigationService.navigate(kind.detail, { id: statement.rowId })}
        >
          <Facts small rows={kind.facts(statement)} />
          <Actions
            row={statement}
            of={[
              {
                label: '查看',
                run: ({ rowId, ssqBind }) => openSigning(kind.signing, rowId, ssqBind),
              },
            ]}
          />
        </Card>
      )}
      reloadOn="focus"
      empty={kind.empty}
    />
  );
}
