import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { MerchantMoney } from '../../api/records/balances';
import {
  Actions,
  Card,
  DetailScreen,
  Facts,
  Gate,
  joined,
  ListScreen,
  money,
  Price,
  palette,
  AtomicStyles as s,
  showHeldOrders,
  Text,
  Tick,
} from '../../ComponentLibrary';
import { splitByComma } from '../../core/CommonUtils';
import { accountCriteria, loadMerchants, type Merchants } from './merchants';

/** An account, and whether it belongs to the user's own merchant. */
type Account = MerchantMoney & { isOwn: boolean };

const AccountCard = ({ account }: { account: Account }) => {
  const { orgCode, matklCode, balanceAccount, waitBalance } = account;
  const available = Number(balanceAccount) - Number(waitBalance ?? 0);
  // An unknown balance must not be shown as 0.
  const isKnown = balanceAccount !== undefined;
  return (
    <Card title={joined('-', account.orgName, account.matklName)}>
      <View style={[s.udr, s.uac, s.ujb, s.pb(4)]}>
        <Text style={[s.fSize(13), s.color(palette.muted)]}>账户余额：</Text>
        {isKnown ? <Price value={balanceAccount} size={20} /> : <Text>--</Text>}
      </View>
      <Facts
        small
        rows={[
          ['预占用金额：', `￥${money(waitBalance)}`, { colour: palette.alert }],
          ['返利余额：', `￥${money(account.rebateAccount)}`, { half: true }],
          ['可用余额：', isKnown ? `￥${money(available)}` : '--', { half: true }],
        ]}
      />
      <Actions
        row={account}
        of={[
          {
            label: '预占用金额明细',
            // The back end only has these details for the user's own merchant.
            when: ({ isOwn }) => isOwn,
            run: () => showHeldOrders({ orgCode, matklCode }, 1),
          },
        ]}
      />
    </Card>
  );
};

function Accounts({ of }: { of: Merchants }) {
  const [showZero, setShowZero] = useState(false);
  const [criteria] = useState(() => accountCriteria(of));

  return (
    <ListScreen<Account>
      terms={{ showZero, customerCode: of.ownMerchant.key }}
      bar={criteria}
      header={(_, { customerCode: merchant = of.ownMerchant.name }) => (
        <View style={[s.udr, s.uac, s.ujb, s.plr(12)]}>
          <Text numberOfLines={1} style={[s.uf1, s.mr(8), s.fSize(13), s.color(palette.muted)]}>
            {merchant}
          </Text>
          <Tick label="仅展示已有余额账户" on={!showZero} onPress={() => setShowZero(!showZero)} />
        </View>
      )}
      load={async ({ orgIds, matklCodes, customerCode }, pageNo) => {
        const fields = {
          customerCode,
          showZero,
          pageNo,
          pageSize: 10,
          orgIds: splitByComma(orgIds),
          matklCodes: splitByComma(matklCodes),
        };
        const page = await pages(api.balance_getMoneyListnd_POST, fields);
        const isOwn = customerCode === of.ownMerchant.key;
        return { ...page, list: page.list.map(row => ({ ...row, isOwn })) };
      }}
      row={account => <AccountCard account={account} />}
      keyOf={({ orgCode, matklCode }) => `${orgCode} ${matklCode}`}
      empty="暂无数据"
    />
  );
}

/** Balances of the dealer, or of a merchant below it, with the maker's organisations. */
export default function AccountBalance() {
  return (
    <Gate title="余额" roleOnly>
      <DetailScreen title="余额" noScroll load={loadMerchants}>
        {data => <Accounts of={data} />}
      </DetailScreen>
    </Gate>
  );
}
